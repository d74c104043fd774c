#include "game/boardgame/BoardGameExports.h"

#include "game/boardgame/BoardGameEvents.h"
#include "game/boardgame/ServerMonopolyData.h"
#include "game/boardgame/ui/MonopolyWindow.h"
#include "game/player/MirrorExports.h"

namespace vextor {

void ExportBoardGame(Client& client) {
  using Board = ServerMonopolyData;
  ExportRecord<ServerMonopolyData>(client, "serverMonopolyData");
  client.Export<Board>()
      .Members<&Board::RequireData, &Board::RequireDice, &Board::RequireBox, &Board::InitDataFromServer,
               &Board::UpdateMonopoly, &Board::HaveRed, &Board::boardId, &Board::boxState, &Board::currentIndex>()
      .Property("mCurrentIndex", [](const Board& board) { return board.currentIndex; })
      .Property("cells", [](const Board& board) { return board.cells; })
      .Property("cellsDic", &Board::cellsDic)
      // As an object, which a script can complete and hand to the page.
      .Function("GetUIData", [](const Board& board) { return std::make_shared<MonopolyDataArgs>(board.GetUIData()); });
  client.Export<MonopolyWindow>().Base<SmartResWindow>().Members<&MonopolyWindow::OnClickBackButton>();
  client.exports->Records<MonopolyDataArgs, MonopolyStepArgs>();
  client.Export<MonopolyDataArgs>().Property(
      "boardData", [](const MonopolyDataArgs& args) { return args.boardData; },
      [](MonopolyDataArgs& args, const LuaTable& row) {  // scripts have copies of rows
        args.boardData = Table<RichManDataSet>().GetRichManBoardData(row.Get("id").Or(0));
      });
}

}  // namespace vextor
