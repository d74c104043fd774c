#include "game/pvp/PVPFunctionState.h"

#include "framework/time/TimeDataTool.h"
#include "game/player/UnlockTables.h"
#include "game/player/Unlocks.h"

namespace vextor {

PVPFunctionState GetPVPFunctionState() {
  constexpr int liveMatches = 1;  // a DailySystemControlTableData
  if (WindowIsLock(WindowPage::PVPMainWindow)) return PVPFunctionState::Lock;
  const auto& hours = Table<EntranceUnlockDataSet>();
  const DateTime now = TimeDataTool::GetCurrentTime();
  if (hours.IsInCloseTime1(liveMatches, now) || hours.IsInCloseTime2(liveMatches, now))
    return PVPFunctionState::Balance;
  return hours.IsInOpenTime(liveMatches, now) ? PVPFunctionState::Open : PVPFunctionState::Close;
}

}  // namespace vextor
