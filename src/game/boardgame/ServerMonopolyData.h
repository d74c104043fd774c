// The player's board in the dice game: its cells, the piece and the box.
#pragma once

#include <map>

#include "game/boardgame/BoardGameMessages.h"
#include "game/boardgame/BoardGameTables.h"

namespace vextor {

/// One cell.
struct MonopolyData {
  MCell cellInfo;
  const RichManCellTableData* cellTableData = nullptr;
};

/// Opens the board's page, which plays each roll on this copy of its own: the mirror is at the roll's end at once.
struct MonopolyDataArgs {
  int currentIndex = 0;
  int boxState = 0;
  int activityId = 0;  ///< this and `jumpstr` are for the opener to fill
  std::string jumpstr;
  std::vector<MonopolyData> cells;
  const RichManBoardTableData* boardData = nullptr;
  std::map<int, MonopolyData> cellsDic;
};

class ServerMonopolyData {
 public:
  void RequireData() const;
  void RequireDice(int point) const;  ///< 0 rolls the wooden die; 1 to 6 are chosen with the jade one
  void RequireBox() const;

  void InitDataFromServer(const GameMessage_GCGetMonopolyDataRET& reply);

  /// Moves the piece and counts the touches. With the last landmark lit, the box can be opened.
  void UpdateMonopoly(const GameMessage_GCRollDiceRET& roll);

  /// By id; of two cells with one id, the later.
  std::map<int, MonopolyData> cellsDic() const;
  MonopolyDataArgs GetUIData() const;

  /// The box waits, or there is a die to roll.
  bool HaveRed() const;

  std::vector<MonopolyData> cells;
  int boardId = 0;
  int boxState = 0;  ///< BoxStatus
  int currentIndex = 0;

 private:
  bool AllLandmarksLit() const;
};

}  // namespace vextor
