// What the dice board game adds to the client.
#include "framework/Client.h"
#include "framework/event/EventSystem.h"
#include "game/account/FetchChain.h"
#include "game/bag/ServerBagData.h"
#include "game/boardgame/BoardGameEvents.h"
#include "game/boardgame/BoardGameExports.h"
#include "game/boardgame/ServerMonopolyData.h"
#include "game/boardgame/ui/MonopolyWindow.h"
#include "game/rewards/Gains.h"
#include "game/rewards/RewardPopups.h"
#include "game/story/StoryEnums.h"

namespace vextor {
namespace {

// The results which say that the activity has closed. The page tells that itself, when its event comes empty.
constexpr int closedToDice = 7103, closedToBox = 7104;

void TakeBoard(const GameMessage_GCGetMonopolyDataRET& board) {
  Mirror<ServerMonopolyData>().InitDataFromServer(board);
  PostEvent(MessageDefine::OnGetMonopolyData);
}

void OnRollDiceRET(const GameMessage_GCRollDiceRET& roll) {
  if (roll.result == closedToDice) return PostEvent(MessageDefine::OnGetMonopolyDice);
  if (roll.result != 0) {
    ShowError(roll.result);
    return PostEvent(MessageDefine::OnGetMonopolyDice, MonopolyStepArgs{0, Mirror<ServerMonopolyData>().currentIndex});
  }
  Mirror<ServerMonopolyData>().UpdateMonopoly(roll);
  if (roll.dices.Has()) Mirror<ServerBagData>().SetItem(roll.dices);
  for (const MTouchCell& touch : roll.touchedcells) AddReward(touch.reward);  // the page only shows them
  PostEvent(MessageDefine::OnGetMonopolyDice, MonopolyStepArgs{roll.points, roll.curcell, roll.touchedcells});
}

void OnGetMonopolyBoxRewardRET(const GameMessage_GCGetMonopolyBoxRewardRET& reply) {
  if (reply.result == closedToBox) return PostEvent(MessageDefine::OnGetMonopolyBox);
  if (reply.result != 0) return ShowError(reply.result);
  PostEvent(MessageDefine::OnGetMonopolyBox, reply);
  Mirror<ServerMonopolyData>().boxState = BOX_STATUS_ALREADY;
  AddReward(reply.rewards);
  ShowRewardWarning(*reply.rewards);
}

}  // namespace

void AddBoardGame(Client& client) {
  client.Table<RichManDataSet>();

  client.Messages(BoardGameMessages());
  KeepInMirror<ServerMonopolyData>(client);

  OnFetched<GameMessage_GCGetMonopolyDataRET>(client, ServerDataType::MonopolyData, Require<ServerMonopolyData>,
                                              TakeBoard);
  client.OnAnyResult<GameMessage_GCRollDiceRET>(OnRollDiceRET);
  client.OnAnyResult<GameMessage_GCGetMonopolyBoxRewardRET>(OnGetMonopolyBoxRewardRET);

  client.Page(WindowPage::MonopolyWindow, Make<MonopolyWindow>);

  ExportBoardGame(client);
}

}  // namespace vextor
