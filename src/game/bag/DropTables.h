// Reward boxes and drop buffs. The client only shows them; what a player receives is drawn by the server.
#pragma once

#include "framework/tables/BoxShowItem.h"
#include "framework/tables/Table.h"
#include "game/bag/ItemTables.h"

namespace vextor {

struct DropBoxTableData {
  IItem AsItem() const;
  void Complete();

  /// What windows show of the contents: `showList`, or without one an example of each kind.
  std::vector<BoxShowItem> Preview(int exampleCount = 1) const;

  int id = 0;  ///< also its item id
  TextId name = 0;
  TextId description = 0;
  std::string Icon;
  int colorQuality = 0;
  std::vector<int> access;   ///< ways to obtain it
  std::vector<int> example;  ///< items that it may hold
  int dropID = 0;
  int showItem1 = 0, showNum1 = 0;
  int showItem2 = 0, showNum2 = 0;
  int showItem3 = 0, showNum3 = 0;
  int showItem4 = 0, showNum4 = 0;
  int showItem5 = 0, showNum5 = 0;
  int showItem6 = 0, showNum6 = 0;
  int showItem7 = 0, showNum7 = 0;
  int showItem8 = 0, showNum8 = 0;
  int showItem9 = 0, showNum9 = 0;
  int showItem10 = 0, showNum10 = 0;
  std::string equiphero;
  std::vector<BoxShowItem> showList;  ///< the pairs above, up to the first without an item
};

struct DropItem {
  int item = 0;
  int num = 0;
  int ratio = 0;
};

struct MustGetDropItem {
  int mustgetitem = 0;
  std::vector<int> mustgetnum;
};

/// The server's rule for a drop.
struct DropDataTableData {
  int id = 0;
  int gainNum = 0;
  int israndom = 0;
  int randomType = 0;
  std::vector<int> itemId;
  std::vector<int> maxtimes;
  int looptimes = 0;
  int mintimes = 0;
  std::vector<DropItem> dropitemList;
  std::vector<MustGetDropItem> mustgetdropitemList;
};

/// Up to three periods in which the server adds to a drop.
struct DropIDExtraTableData {
  int id = 0;
  std::string Starttime1, endtime1;
  int extradrop1 = 0, probability1 = 0;
  std::string Starttime2, endtime2;
  int extradrop2 = 0, probability2 = 0;
  std::string Starttime3, endtime3;
  int extradrop3 = 0, probability3 = 0;
};

using DropPlayingMethodExtraTableData = DropIDExtraTableData;

struct DropDataSet {
  static constexpr TableName table{"DropData", "dropDataSet"};

  const DropBoxTableData* GetDropBoxData(int id) const { return dropBoxlist.Find(id); }
  const DropDataTableData* GetDropDataData(int id) const { return dropDatalist.Find(id); }
  /// Empty for a box that does not exist.
  std::vector<BoxShowItem> PreviewOf(int boxId) const;

  KeyedRows<DropBoxTableData> dropBoxlist;
  KeyedRows<DropDataTableData> dropDatalist;
  std::vector<DropIDExtraTableData> dropIDExtralist;
  std::vector<DropPlayingMethodExtraTableData> dropPlayingMethodExtralist;
};

/// A bonus on drops, shown like an item.
struct DropBuffConfigTableData {
  IItem AsItem() const { return {.itemId = id, .icon = pic, .name = name, .des = des}; }

  int id = 0;
  TextId name = 0;
  TextId des = 0;
  std::string pic;
  std::vector<int> gameplaytype;
  int type = 0;
  float parameter = 0;
  int dislodgetype = 0;
  int dislodgeparameter = 0;
  std::string pic2;
};

/// A period in which the server gives everybody a buff.
struct DropBuffSystemControlTableData {
  int id = 0;
  std::string starttime;
  std::string endtime;
  int buffid = 0;
};

struct DropBuffDataSet {
  static constexpr TableName table{"DropBuffData", "dropBuffDataSet"};

  const DropBuffConfigTableData* GetDropBuffByID(int id) const { return DropBuffConfigList.Find(id); }

  KeyedRows<DropBuffConfigTableData, &DropBuffConfigTableData::id, Duplicates::FirstWins> DropBuffConfigList;
  std::vector<DropBuffSystemControlTableData> DropBuffSystemControlList;
};

}  // namespace vextor
