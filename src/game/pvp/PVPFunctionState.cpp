/*
 * Decides whether live matches and the arena can be played now. Both share the checks for a locked
 * page and for the two closing periods, and live matches then check their opening hours as well.
 * The opening periods can also be had as text.
 */
#include "game/pvp/PVPFunctionState.h"

#include "engine/Format.h"
#include "framework/time/TimeDataTool.h"
#include "game/unlock/UnlockTables.h"
#include "game/unlock/Unlocks.h"

namespace vextor {
namespace {

constexpr int liveMatchHours = 1, arenaHours = 2;  // DailySystemControlTableData rows

PVPFunctionState StateAtAnyHour(WindowPage page, int system) {
  // The lock is tested before the clock, so a locked page gives Lock even while a season is being
  // settled.
  if (WhyLocked(page)) return PVPFunctionState::Lock;
  const auto& hours = Table<EntranceUnlockDataSet>();
  const DateTime now = TimeDataTool::GetCurrentTime();
  const bool settling = hours.IsInCloseTime1(system, now) || hours.IsInCloseTime2(system, now);
  return settling ? PVPFunctionState::Balance : PVPFunctionState::Open;
}

std::string PeriodText(std::string_view start, std::string_view end) {
  // Cuts at the second colon: "12:00:00" becomes "12:00". Without a second colon, find gives npos
  // and the text stays whole.
  const auto withoutSeconds = [](std::string_view time) { return time.substr(0, time.find(':', time.find(':') + 1)); };
  return start.empty() || end.empty() ? "" : Format("{0}-{1}", withoutSeconds(start), withoutSeconds(end));
}

}  // namespace

PVPFunctionState GetPVPFunctionState() {
  const PVPFunctionState state = StateAtAnyHour(WindowPage::PVPMainWindow, liveMatchHours);
  // Lock and Balance win over Close, whatever the hour.
  if (state != PVPFunctionState::Open) return state;
  const bool inHours = Table<EntranceUnlockDataSet>().IsInOpenTime(liveMatchHours, TimeDataTool::GetCurrentTime());
  return inHours ? PVPFunctionState::Open : PVPFunctionState::Close;
}

PVPFunctionState GetPVCFunctionState() { return StateAtAnyHour(WindowPage::ArenaWindow, arenaHours); }

std::string GetPVPOpenTime(int index) {
  const auto* hours = Table<EntranceUnlockDataSet>().GetDailySystemData(liveMatchHours);
  if (hours && index == 1) return PeriodText(hours->openstarttime1, hours->openendtime1);
  if (hours && index == 2) return PeriodText(hours->openstarttime2, hours->openendtime2);
  return "";
}

}  // namespace vextor
