// The instances that players enter together, and their rooms.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

/// One difficulty of an instance.
struct TeamRoomTableData {
  int id = 0;
  int instanceid = 0;   ///< its TeamIndexTableData
  int preroomtype = 0;  ///< 100: locked as `levelid` is; 101: as the secret area's `difficulty` is
  int difficulty = 0;
  TextId difficulty_des = 0;
  int grouptype = 0;  ///< 0: two members, 1: four
  int admittancenum = 0;
  int limitid = 0;      ///< its InstanceUnlockTableData
  int physical = 0;     ///< stamina
  int consumeitem = 0;  ///< the ticket, or 0
  int itemnum = 0;
  int levelid = 0;
  int israce = 0;
  std::string lockprompt;  ///< text key
};

/// An instance of the catalogue.
struct TeamIndexTableData {
  int id = 0;
  int preroomtype = 0;
  int priority = 0;
  TextId instance_des = 0;
  std::string instancepic;
  int limitid = 0;  ///< its InstanceUnlockTableData
};

struct TeamDataSet {
  static constexpr TableName table{"TeamData", "teamDataSet"};

  const TeamRoomTableData* GetTeamRoomData(int id) const { return TeamRoomList.Find(id); }
  RowSpan<TeamRoomTableData> GetTeamRoomList(int instanceId) const { return roomsByInstance.Find(instanceId); }
  const TeamIndexTableData* GetTeamIndexData(int id) const { return TeamIndexList.Find(id); }

  void OnLoadFinished() { roomsByInstance.EnterAll(TeamRoomList, &TeamRoomTableData::instanceid); }

  KeyedRows<TeamRoomTableData> TeamRoomList;
  KeyedRows<TeamIndexTableData> TeamIndexList;

  RowGroups<TeamRoomTableData> roomsByInstance;
};

}  // namespace vextor
