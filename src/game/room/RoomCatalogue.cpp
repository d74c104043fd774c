#include "game/room/RoomCatalogue.h"

#include "framework/tables/LocalizedDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "game/instance/InstanceChecks.h"
#include "game/player/UnlockTables.h"
#include "game/room/RoomEnums.h"

namespace vextor {

std::vector<const TeamIndexTableData*> OfferedInstances() {
  std::vector<const TeamIndexTableData*> offered;
  for (const TeamIndexTableData& instance : Table<TeamDataSet>().TeamIndexList) {
    const auto* rule = Table<InstanceUnlockDataSet>().GetInstanceUnlockData(instance.limitid);
    if (!rule || TimeDataTool::CanOpenTarget({rule->weekopen, rule->starttime, rule->endtime, rule->showduration}).open)
      offered.push_back(&instance);
  }
  return offered;
}

bool MayEnterInstance(const TeamIndexTableData& instance, LockWarning warning) {
  return CheckInstanceUnlock(instance, warning) && CheckInstanceFinish(instance, warning) &&
         CheckInstanceUnlockByOddeven(instance,
                                      warning == LockWarning::Show ? DayWarning::NameTheDays : DayWarning::Silent);
}

std::string NameOfInstance(const TeamIndexTableData* instance) {
  return instance ? LocalizedDataTool::GetDescriptById(instance->instance_des) : "";
}

std::string NameOfDifficulty(const TeamRoomTableData* room) {
  return room ? LocalizedDataTool::GetDescriptById(room->difficulty_des) : "";
}

int CapacityOf(const TeamRoomTableData* room) {
  if (!room) return 0;
  return room->grouptype == TEAMGROUPTYPE_DOUBLE ? 2 : room->grouptype == TEAMGROUPTYPE_FOUR ? 4 : 0;
}

}  // namespace vextor
