#include "game/unlock/UnlockTables.h"

#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "framework/tables/TableLoader.h"
#include "framework/time/TimeDataTool.h"
#include "framework/time/TimeOfDay.h"

namespace vextor {
namespace {

using namespace std::chrono;
using PeriodsBySystem = EntranceUnlockDataSet::PeriodsBySystem;

enum RuleType { Daily = 1, Weekly, Monthly };

/// A typo is an error, not another time.
std::optional<seconds> OpeningHour(std::string_view text) {
  return text.find_first_not_of("0123456789: ") == text.npos ? ParseTimeOfDay(text) : std::nullopt;
}

void AddPeriod(PeriodsBySystem& periods, int id, int type, std::string_view startText, std::string_view endText) {
  if (type <= 0 || Trim(startText).empty() || Trim(endText).empty()) return;
  const auto start = OpeningHour(startText), end = OpeningHour(endText);
  if (start && end) return periods[id].push_back({*start, *end});
  LogSystem::Error("EntranceUnlockData DailySystemControlList id {0}: not times of day: {1} to {2}", id, startText,
                   endText);
}

bool CheckInTime(int id, int type, const PeriodsBySystem& periodsBySystem, const std::vector<int>& onDays,
                 EntranceUnlockDataSet::Moment now) {
  const local_days today = floor<days>(now);

  const auto periods = periodsBySystem.find(id);
  const bool timed = periods != periodsBySystem.end();
  const auto holdsNow = [&](const auto& period) { return today + period.start <= now && now <= today + period.end; };
  if (timed && std::ranges::none_of(periods->second, holdsNow)) return false;

  const int dayOfWeek = weekday(today).c_encoding(), dayOfMonth = unsigned(year_month_day(today).day());
  switch (type) {
    case Daily: return timed;
    case Weekly: return onDays.empty() || std::ranges::any_of(onDays, [&](int day) { return day % 7 == dayOfWeek; });
    case Monthly: return onDays.empty() || std::ranges::count(onDays, dayOfMonth) > 0;
    default: return false;
  }
}

}  // namespace

bool EntranceUnlockDataSet::IsInOpenTime(int id, Moment now) const {
  const auto* row = GetDailySystemData(id);
  return row && (row->opentype == 0 || CheckInTime(id, row->opentype, openTimes, row->openparam, now));
}

bool EntranceUnlockDataSet::IsInCloseTime1(int id, Moment now) const {
  const auto* row = GetDailySystemData(id);
  return row && CheckInTime(id, row->closetype1, closeTimes, row->closeparam1, now);
}

bool EntranceUnlockDataSet::IsInCloseTime2(int id, Moment now) const {
  const auto* row = GetDailySystemData(id);
  return row && CheckInTime(id, row->closetype2, closeTimes, row->closeparam2, now);
}

void EntranceUnlockDataSet::OnLoadFinished() {
  for (const auto& row : EntranceUnlockList) {
    const auto key = WindowKey::Named(row.window);
    if (key) byWindow.Enter(*key, row);
    if (!key) LogSystem::Error("EntranceUnlockData中id{0} window{1}无效", row.id, row.window);
  }
  for (const auto& row : DailySystemControlList) {
    if (GetDailySystemData(row.id) != &row) continue;
    AddPeriod(openTimes, row.id, row.opentype, row.openstarttime1, row.openendtime1);
    AddPeriod(openTimes, row.id, row.opentype, row.openstarttime2, row.openendtime2);
    AddPeriod(closeTimes, row.id, row.closetype1, row.closestarttime1, row.closeendtime1);
    AddPeriod(closeTimes, row.id, row.closetype2, row.closestarttime2, row.closeendtime2);
  }
}

template <>
constexpr LookUps lookUpsOf<EntranceUnlockDataSet> = [](LuaExports& exports) {
  Offer<&EntranceUnlockDataSet::GetDailySystemData, &EntranceUnlockDataSet::GetEntranceOpenData,
        &EntranceUnlockDataSet::IsInOpenTime, &EntranceUnlockDataSet::IsInCloseTime1,
        &EntranceUnlockDataSet::IsInCloseTime2>(exports);
  // The dictionary holds the two ends of each of a system's periods, in seconds after midnight.
  exports.Export(typeName<EntranceUnlockDataSet>)
      .Function("CheckInTime", [](const LuaTable& /*self*/, int id, int type, const LuaTable& endsBySystem,
                                  const std::vector<int>& onDays) {
        const auto ends = FromLua<std::vector<seconds>>(endsBySystem.Get(id));
        PeriodsBySystem periods;
        for (size_t i = 0; i + 1 < ends.size(); i += 2) periods[id].push_back({ends[i], ends[i + 1]});
        return CheckInTime(id, type, periods, onDays, TimeDataTool::GetCurrentTime());
      });
};
template struct TableLoader<EntranceUnlockDataSet>;

template <>
constexpr LookUps lookUpsOf<InstanceUnlockDataSet> =
    Offer<&InstanceUnlockDataSet::GetInstanceUnlockData, &InstanceUnlockDataSet::GetInstanceUnlockLocalData>;
template struct TableLoader<InstanceUnlockDataSet>;

}  // namespace vextor
