// The dice board. Its cells are the table's rows in their order.
#include "engine/Random.h"
#include "game/boardgame/BoardGameMessages.h"
#include "game/boardgame/BoardGameTables.h"
#include "game/story/StoryEnums.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Rows.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Spoils.h"
#include "practice/server/Workshop.h"

namespace vextor::practice {
namespace {

struct DiceBoard {
  static constexpr int id = 1;

  DiceBoard() {
    for (const RichManCellTableData& row : Table<RichManDataSet>().RichManCellList) cells.push_back({row});
  }

  bool AllLit() const {
    return std::ranges::all_of(
        cells, [](const Cell& cell) { return cell.row.eventType != CellType::Landmark || cell.touches > 0; });
  }

  struct Cell {
    RichManCellTableData row;  // a copy: the tables end with each restart of the client
    int touches = 0;
  };
  std::vector<Cell> cells;
  int position = 0;
  bool boxOpened = false;
};

/// One roll's way over the board.
struct BoardMove {
  void Walk(int steps) {
    for (; steps > 0; --steps) {
      board.position = (board.position + 1) % board.cells.size();
      if (board.position == 0 && steps > 1) Touch();
    }
    Arrive();
  }

  void Arrive() {
    const RichManCellTableData& row = Touch();
    if (row.eventType == CellType::Random) {
      const int steps = FirstIn<&RichManCellTableData::eventParam>(row);
      touched.back().event = MEvent{.type = MET_Forward, .params = {steps}};
      if (steps > 0) Walk(steps);
    } else if (row.eventType == CellType::Transfer) {
      const int goal = FirstIn<&RichManCellTableData::eventParam>(row);
      if (goal == board.position || !RowAt(board.cells, goal)) return;
      board.position = goal;
      Arrive();
    }
  }

  const RichManCellTableData& Touch() {
    auto& [row, touches] = board.cells[board.position];
    MTouchCell& touch = touched.emplace_back(MTouchCell{.idx = board.position});
    const bool usedUp = touches++ > 0 && row.eventType == CellType::ResourceOnce;
    if (row.materialID && !usedUp)
      GiveItem(player, row.materialID, row.materialParam, touch.reward.Edit().normal.Edit());
    return row;
  }

  Player& player;
  DiceBoard& board = player.State<DiceBoard>();
  std::vector<MTouchCell> touched;
};

GameMessage_GCGetMonopolyDataRET DescribeBoard(Player& player, const GameMessage_CGGetMonopolyData&) {
  const DiceBoard& board = player.State<DiceBoard>();
  const int box = board.boxOpened ? BOX_STATUS_ALREADY : board.AllLit() ? BOX_STATUS_MAY : BOX_STATUS_NONE;
  GameMessage_GCGetMonopolyDataRET reply{.result = 0, .boardid = board.id, .curcell = board.position, .boxstate = box};
  for (const auto& [row, touches] : board.cells) reply.celllist.push_back({.id = row.id, .counter = touches});
  return reply;
}

/// The player names the face of a jade die, and the server throws the wooden one.
GameMessage_GCRollDiceRET RollDie(PracticeServer& server, Player& player, const GameMessage_CGRollDice& request) {
  constexpr int faces = 6;
  const bool wooden = request.points == 0;
  if (request.points < 0 || request.points > faces || player.State<DiceBoard>().cells.empty())
    return {.result = failed};
  const Totals left = UseUp(player, {{wooden ? WoodDiceId : JadeDiceId, 1}}, 0);
  if (!left) return {.result = failed};

  GameMessage_GCRollDiceRET reply{.result = 0, .points = *request.points, .dices = left->front()};
  if (wooden) reply.points = std::exchange(server.nextFace, std::nullopt).value_or(Random::Range(1, faces + 1));
  BoardMove move{player};
  move.Walk(reply.points);
  reply.curcell = move.board.position;
  for (MTouchCell& touch : move.touched) reply.touchedcells.push_back(std::move(touch));
  return reply;
}

GameMessage_GCGetMonopolyBoxRewardRET OpenBoardBox(Player& player, const GameMessage_CGGetMonopolyBoxReward&) {
  DiceBoard& board = player.State<DiceBoard>();
  if (!board.AllLit() || std::exchange(board.boxOpened, true)) return {.result = failed};
  rewardsInfo won;
  GiveBox(player, Needed(Table<RichManDataSet>().GetRichManBoardData(board.id), board.id).DropID, won);
  return {.result = 0, .rewards = rewardsdata{.normal = won}};
}

/// Whoever has opened the box begins anew, from where they stand.
void LayOutBoard(Player& player) {
  DiceBoard& board = player.State<DiceBoard>();
  if (!std::exchange(board.boxOpened, false)) return;
  for (auto& cell : board.cells) cell.touches = 0;
  player.Send(DescribeBoard(player, {}));
}

}  // namespace

void AddBoardGameReplies(PracticeServer& server) {
  server.On<GameMessage_CGGetMonopolyData>(DescribeBoard);
  server.On<GameMessage_CGRollDice>(std::bind_front(RollDie, std::ref(server)));
  server.On<GameMessage_CGGetMonopolyBoxReward>(OpenBoardBox);
  server.AtNew(Period::Week, LayOutBoard);
}

}  // namespace vextor::practice
