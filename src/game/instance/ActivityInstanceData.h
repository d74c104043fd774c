// An activity instance against the game's clock.
#pragma once

#include "framework/time/TimeDataTool.h"
#include "game/instance/InstanceTables.h"
#include "game/player/UnlockTables.h"

namespace vextor {

struct ActivityInstanceData {
  bool IsTimeLimited() const { return tableData.tag == 2; }

  /// The times are those of the rule that has the instance's own id, not its `limitid`; without one it is closed.
  bool IsOpen() const {
    if (!IsTimeLimited()) return true;
    const auto* rule = Table<InstanceUnlockDataSet>().GetInstanceUnlockLocalData(tableData.id);
    const DateTime now = TimeDataTool::GetCurrentTime();
    return rule && TimeDataTool::TransfromStr(rule->starttime) <= now &&
           now <= TimeDataTool::TransfromStr(rule->endtime);
  }

  const ActivityInstanceTableData& tableData;
};

}  // namespace vextor
