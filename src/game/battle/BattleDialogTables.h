// What is said during a battle, and the tutorial within one.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct BattleDialogTableData {
  int id = 0;
  int heroid = 0;
  TextId dialog_des = 0;
  std::string voice;
  int time = 0;
  int modetype = 0;
};

/// When lines are spoken.
struct BattleDialogControlTableData {
  int id = 0;
  std::vector<int> dialogid;
  int type = 0;
  int conditionid = 0;
  int parameter1 = 0, parameter2 = 0, parameter3 = 0, parameter4 = 0, parameter5 = 0;
};

/// The tutorial of a level.
struct BattleGuideTableData {
  int id = 0;
  int levelid = 0;
  int num = 0;
  std::vector<int> contentList;  ///< its steps, BattleGuideContentTableData
};

struct BattleGuideContentTableData {
  void Complete() { Params = {param1, param2, param3, param4, param5, param6}; }

  int id = 0;
  std::string contentType;
  std::string param1, param2, param3, param4, param5, param6;
  std::string param7;               ///< where the bubble's tip points
  std::vector<std::string> Params;  ///< the first six
};

struct BattleDialogDataSet {
  static constexpr TableName table{"BattleDialogData", "battleDialogDataSet"};

  const BattleDialogTableData* GetBattleDialogTableDataById(int id) const { return BattleDialogList.Find(id); }
  const BattleGuideContentTableData* GetBattleGuideContentTableDataById(int id) const {
    return BattleGuideContentList.Find(id);
  }

  KeyedRows<BattleDialogTableData, &BattleDialogTableData::id, Duplicates::FirstWins> BattleDialogList;
  std::vector<BattleDialogControlTableData> BattleDialogControlList;
  std::vector<BattleGuideTableData> BattleGuideList;
  KeyedRows<BattleGuideContentTableData> BattleGuideContentList;
};

}  // namespace vextor
