/*
 * Holds the board as the server reports it. A board reply replaces the whole state; after that,
 * each roll's answer moves the piece, raises the counters of the touched cells and may release the
 * box. GetUIData copies the state for the page, so later rolls change this object and not the
 * page's cells.
 */
#include "game/boardgame/ServerMonopolyData.h"

#include "engine/Capped.h"
#include "framework/network/Send.h"
#include "game/bag/ServerBagData.h"
#include "game/player/ServerDataManager.h"
#include "game/story/StoryEnums.h"

namespace vextor {

void ServerMonopolyData::RequireData() const { Send(GameMessage_CGGetMonopolyData{}); }
void ServerMonopolyData::RequireDice(int point) const { Send(GameMessage_CGRollDice{.points = point}); }
void ServerMonopolyData::RequireBox() const { Send(GameMessage_CGGetMonopolyBoxReward{}); }

void ServerMonopolyData::InitDataFromServer(const GameMessage_GCGetMonopolyDataRET& reply) {
  boardId = reply.boardid;
  boxState = reply.boxstate;
  currentIndex = reply.curcell;
  cells.clear();
  // The row is null for an id that the table lacks, so readers test it first.
  for (const MCell& cell : reply.celllist) cells.push_back({cell, Table<RichManDataSet>().GetRichCellData(cell.id)});
}

void ServerMonopolyData::UpdateMonopoly(const GameMessage_GCRollDiceRET& roll) {
  currentIndex = roll.curcell;
  for (const MTouchCell& touch : roll.touchedcells) {
    // Also skips touches that arrive before a board has filled the cells.
    if (touch.idx < 0 || touch.idx >= std::ssize(cells)) continue;
    auto& counter = cells[touch.idx].cellInfo.counter;
    counter = CappedSum<int>(counter, 1);
  }
  // Only from BOX_STATUS_NONE, so a box already opened stays opened.
  if (boxState == BOX_STATUS_NONE && AllLandmarksLit()) boxState = BOX_STATUS_MAY;
}

// False for a board without landmarks; cells without a row don't count.
bool ServerMonopolyData::AllLandmarksLit() const {
  bool any = false;
  for (const auto& [info, row] : cells) {
    if (!row || row->eventType != CellType::Landmark) continue;
    if (info.counter <= 0) return false;
    any = true;
  }
  return any;
}

std::map<int, MonopolyData> ServerMonopolyData::cellsDic() const {
  std::map<int, MonopolyData> byId;
  for (const MonopolyData& cell : cells) byId[cell.cellInfo.id] = cell;
  return byId;
}

MonopolyDataArgs ServerMonopolyData::GetUIData() const {
  return {.currentIndex = currentIndex,
          .boxState = boxState,
          .cells = cells,
          .boardData = Table<RichManDataSet>().GetRichManBoardData(boardId),
          .cellsDic = cellsDic()};
}

bool ServerMonopolyData::HaveRed() const {
  const ServerBagData& bag = Mirror<ServerBagData>();
  return boxState == BOX_STATUS_MAY || bag.HasItem(WoodDiceId) || bag.HasItem(JadeDiceId);
}

}  // namespace vextor
