// The arena against stored teams: its classes, and the coach's opponents.
#pragma once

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

struct PVCTrainDataSet {
  static constexpr TableName table{"PVCTrainData", "PVCTrainDataSet"};

  KeyedRows<PVCTrainTableData> PVCTrainList;
};

}  // namespace vextor
