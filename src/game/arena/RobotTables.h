// The opponents that stand in for players. The server puts them together, and only scripts may ask for these sets.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct RobotLeaderTableData {
  int id = 0;
  int groupid = 0;
  int leaderid = 0;
  int leaderlevel = 0;
  int skill_1 = 0, skill_2 = 0, skill_3 = 0;
  std::vector<int> fashionid;
};

struct RobotGodbeastTableData {
  int id = 0;
  int groupid = 0;
  int godbeastid = 0;
  int godbeastlevel = 0;
  int godbeastcore = 0;
  std::vector<int> fashionid;
};

struct RobotHeroTableData {
  int id = 0;
  int groupid = 0;
  int heroid = 0;
  int herolevel = 0;
  int herostar = 0;
  int equiplevel = 0;
  int equipstar = 0;
  int equipsuit_1 = 0, equipsuit_2 = 0, equipsuit_3 = 0;
  std::vector<int> fashionid;
};

struct RobotEquipTableData {
  int id = 0;
  int groupid = 0;
  int level = 0;
  int star = 0;
  int hp = 0;
  int atk = 0;
  int def = 0;
  int speed = 0;
  int crirate = 0;
  int cridamage = 0;
  int exceptionrate = 0;
  int exceptionresist = 0;
};

/// A team, whose members are chosen by their `groupid`.
struct RobotGroupTableData {
  int id = 0;
  int groupid = 0;
  int namegroup = 0;
  int headid = 0;
  int boxid = 0;
  std::vector<int> robotleadergroupid;
  std::vector<int> robotgodbeastgroupid;
  std::vector<int> robotherogroupid;
  int weight = 0;
};

struct RobotDataSet {
  static constexpr TableName table{"RobotData"};

  KeyedRows<RobotLeaderTableData> RobotLeaderList;
  KeyedRows<RobotGodbeastTableData> RobotGodbeastList;
  KeyedRows<RobotHeroTableData> RobotHeroList;
  KeyedRows<RobotEquipTableData> RobotEquipList;
  KeyedRows<RobotGroupTableData> RobotGroupList;
};

struct RobotInfoTableData {
  int id = 0;
  int groupid = 0;
  std::string name;
};

struct RobotPortraitTableData {
  int id = 0;
  int groupid = 0;
  int portrait = 0;
};

struct RobotPortraitFrameTableData {
  int id = 0;
  int groupid = 0;
  int portraitframe = 0;
};

struct RobotInfoDataSet {
  static constexpr TableName table{"RobotInfoData"};

  KeyedRows<RobotInfoTableData> RobotInfoList;
  std::vector<RobotPortraitTableData> RobotPortraitList;
  std::vector<RobotPortraitFrameTableData> RobotPortraitframeList;
};

struct PVCRobotLeaderTableData {
  int id = 0;
  int groupid = 0;
  int leaderid = 0;
  int leaderlevel = 0;
  int skill_1 = 0, skill_2 = 0, skill_3 = 0;
  int avatarid = 0;
};

struct PVCRobotGodbeastTableData {
  int id = 0;
  int groupid = 0;
  int godbeastid = 0;
  int godbeastlevel = 0;
  int godbeastcore = 0;
  int avatarid = 0;
};

struct PVCRobotHeroTableData {
  int id = 0;
  int groupid = 0;
  int heroid = 0;
  int herolevel = 0;
  int herostar = 0;
  int equiplevel = 0;
  int equipstar = 0;
  int equipsuit_1 = 0, equipsuit_2 = 0, equipsuit_3 = 0;
  int avatarid = 0;
};

using PVCRobotEquipTableData = RobotEquipTableData;

struct PVCRobotDataSet {
  static constexpr TableName table{"PVCRobotData"};

  KeyedRows<PVCRobotLeaderTableData> PVCRobotLeaderList;
  KeyedRows<PVCRobotGodbeastTableData> PVCRobotGodbeastList;
  KeyedRows<PVCRobotHeroTableData> PVCRobotHeroList;
  KeyedRows<PVCRobotEquipTableData> PVCRobotEquipList;
};

}  // namespace vextor
