#include "game/room/RoomCatalogue.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/room/RoomEnums.h"
#include "game/unlock/InstanceRules.h"

namespace vextor {

std::vector<const TeamIndexTableData*> OfferedInstances() {
  std::vector<const TeamIndexTableData*> offered;
  for (const TeamIndexTableData& instance : Table<TeamDataSet>().TeamIndexList) {
    const auto* rule = Table<InstanceUnlockDataSet>().GetInstanceUnlockData(instance.limitid);
    if (!rule || CanOpenTarget(*rule).open) offered.push_back(&instance);
  }
  return offered;
}

std::string NameOfInstance(const TeamIndexTableData* instance) {
  return instance ? LocalizedDataTool::GetDescriptById(instance->instance_des) : "";
}

std::string NameOfDifficulty(const TeamRoomTableData* room) {
  return room ? LocalizedDataTool::GetDescriptById(room->difficulty_des) : "";
}

int StaminaFor(const TeamRoomTableData& room) {
  const bool mayBeFree = room.preroomtype == PreRoom_Type_SecretArea && room.israce == 0;
  return mayBeFree && Mirror<ServerPlayerData>().playerData.secretareatimes > 0 ? 0 : room.physical;
}

int CapacityOf(const TeamRoomTableData* room) {
  if (!room) return 0;
  return room->grouptype == TEAMGROUPTYPE_DOUBLE ? 2 : room->grouptype == TEAMGROUPTYPE_FOUR ? 4 : 0;
}

}  // namespace vextor
