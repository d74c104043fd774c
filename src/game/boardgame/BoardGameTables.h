// The dice game. The server rolls, and names the board and its cells by these ids.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

enum class CellType {
  None = -1,
  Empty,
  Start,
  Landmark,
  Random,
  Transfer,
  ResourceOnce,
  ResourceRepeat,
};

struct RichManBoardTableData {
  int id = 0;
  std::string boardResource;
  std::string heroResource;  ///< the player's piece
  std::string headResource;  ///< shown beside the texts of events
  int DropID = 0;            ///< the treasure box
  int mailID = 0;
  int startPointID = 0;
  int endPointID = 0;
  int materialID = 0;
  int materialNum = 0;
  int spotBonus = 0;
  int spotBonusNum = 0;
};

struct RichManCellTableData {
  int id = 0;
  CellType eventType{};
  std::vector<int> eventParam;
  int materialID = 0;  ///< the item that it gives, or 0
  int materialParam = 0;
  std::string cellResource;
  TextId des = 0;
};

struct RichManRandomEventTableData {
  int id = 0;
  int randomEventType = 0;
  std::vector<int> randomEventParam;
  int weight = 0;
};

struct RichManPRTableData {
  int id = 0;
  int probability = 0;
};

struct RichManDataSet {
  static constexpr TableName table{"RichManData", "richManDataSet"};

  const RichManBoardTableData* GetRichManBoardData(int id) const { return RichManBoardList.Find(id); }
  const RichManCellTableData* GetRichCellData(int id) const { return RichManCellList.Find(id); }
  const RichManRandomEventTableData* GetRichManRandomEventData(int id) const { return RichManRandomEventList.Find(id); }
  const RichManPRTableData* GetRichManPRTableData(int id) const { return RichManPRList.Find(id); }

  KeyedRows<RichManBoardTableData> RichManBoardList;
  KeyedRows<RichManCellTableData> RichManCellList;
  KeyedRows<RichManRandomEventTableData> RichManRandomEventList;
  KeyedRows<RichManPRTableData> RichManPRList;
};

}  // namespace vextor
