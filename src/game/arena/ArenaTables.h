// The arena against stored teams: its classes, and the coach's opponents.
#pragma once

#include "engine/Reflect.h"
#include "framework/tables/Table.h"

namespace vextor {

/// A band of scores. The ids are consecutive.
struct PVCClassTableData {
  int id = 0;
  TextId classname = 0;
  int classstart = 0;  ///< both ends are included
  int classend = 0;
  int scorewin = 0;
  int scorelose = 0;
  int valid = 0;
  int classreward = 0;  ///< a MailTableData
  std::string classicon;
  int resetclass = 0;
  int resetpoint = 0;
  int robotgroup = 0;
  int robothelvdown = 0;
  int robothelvup = 0;
};

struct PVCClassDataSet {
  static constexpr TableName table{"PVCClassData", "PVCClassDataSet"};

  const PVCClassTableData* GetPVPData(int id) const { return PVCClassList.Find(id); }

  KeyedRows<PVCClassTableData> PVCClassList;
};

/// An opponent at one difficulty.
struct PVCTrainCellData {
  int npcleve = 0;              ///< the level shown
  std::vector<int> battleList;  ///< LevelInfoData; the last wave of the first is the line-up shown
  int dropid = 0;
};

struct PVCTrainTableData {
  int id = 0;
  TextId npcname = 0;
  std::string npchead;
  int unlock = 0;
  int npccd = 0;
  int npcreward = 0;
  int npcreward_qty = 0;
  int npcreward2 = 0, npcreward_qty2 = 0;
  int npclevel_0 = 0, npclevel_1 = 0, npclevel_2 = 0, npclevel_3 = 0, npclevel_4 = 0, npclevel_5 = 0;
  int robotlevel0 = 0, robotlevel1 = 0, robotlevel2 = 0, robotlevel3 = 0, robotlevel4 = 0, robotlevel5 = 0;
  std::vector<vextor::PVCTrainCellData> PVCTrainCellData;  ///< by difficulty
};

/// The cells that a row's own columns spell: "npclevel_0", "battle1_0" ... up to a "dropid_0" for each.
template <class Row>
std::vector<PVCTrainCellData> TrainCellsOf(const Row& row) {
  std::vector<PVCTrainCellData> cells;
  PVCTrainCellData cell;
  bool hasLevel = false, hasDrop = false;
  ForEachField(row, [&]<class Field>(std::string_view name, const Field& value) {
    if constexpr (std::is_same_v<Field, int>) {
      const std::string_view kind = name.substr(0, name.find('_'));
      if (kind == "npclevel") cell.npcleve = value, hasLevel = true;
      if (kind.substr(0, kind.size() - 1) == "battle") cell.battleList.push_back(value);
      if (kind == "dropid") cell.dropid = value, hasDrop = true;
      if (!hasLevel || !hasDrop) return;
      cells.push_back(std::exchange(cell, {}));
      hasLevel = hasDrop = false;
    }
  });
  return cells;
}

struct PVCTrainDataSet {
  static constexpr TableName table{"PVCTrainData", "PVCTrainDataSet"};

  /// For those who make the table: builds the cells of every row anew from its columns. Loading takes them as stored.
  void ReflectionPro();

  KeyedRows<PVCTrainTableData> PVCTrainList;
};

}  // namespace vextor
