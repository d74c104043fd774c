#include "framework/script/ToolExports.h"

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/ConvertTool.h"
#include "framework/time/TimeDataTool.h"

namespace vextor {
namespace {

/// Picks one of several static functions of a name: Taking<int64_t>(ConvertTool::ToInt).
template <class Argument, class R>
auto Taking(R (*function)(Argument)) {
  return function;
}

void ExportClock(Client& client) {
  using T = TimeDataTool;
  client.Export<T>()
      .Members<&T::OneHourSeconds, &T::OneDaySeconds, &T::SeverDaySeconds, &T::serverTimeZone, &T::SetServerTime,
               &T::GetRealServerTime, &T::GetCurrentTimeAsLongInt64, &T::GetCurrentTimeAsLong, &T::GetCurrentTime,
               &T::GetOrignialCurrentTime, &T::GetBeijingCurrrentTime, &T::GetHourTime, &T::GetZeroTime,
               &T::GetDateTime, &T::GetLongTime, &T::GetDayOfWeek, &T::DiffSeconds, &T::DiffSecondsFloat, &T::DiffSpan,
               &T::IsArriveTime, &T::IsTodayTimeBySpan, &T::GetThisDayEndTime, &T::GetRefreshTime, &T::TransfromStr,
               &T::TransfromStrShort, &T::timeSpan, &T::GetDealTime, &T::CanOpenTarget, &T::RemainTimeShow,
               &T::RemainTime, &T::RemainTimeSpine, &T::GetRemainTimeHMS, &T::GetRestTimeShow, &T::GetTowerRestTimeShow,
               &T::GetOfflineDesc, &T::GetOfflineTimeShow, &T::GetTimeStr, &T::GetTimeMS, &T::GetTimeYMDHM,
               &T::GetTimeSpanShow>()
      .Function("GetRestBackTimeShow", Taking<int64_t>(T::GetRestBackTimeShow))
      .Function("GetRestBackTimeShowByDays",
                [](int16_t days) { return T::GetRestBackTimeShow(std::chrono::days(days)); })
      .Function("GetRemainTimeShow", Taking<int64_t>(T::GetRemainTimeShow))
      .Function("GetRemainTimeShow", Taking<DateTime>(T::GetRemainTimeShow))
      .Function("GetRemainTimeShow", Taking<std::string_view>(T::GetRemainTimeShow))
      .Function("GetRemainTimeDay", Taking<int64_t>(T::GetRemainTimeDay))
      .Function("GetRemainTimeDay", Taking<DateTime>(T::GetRemainTimeDay));
}

void ExportConversions(Client& client) {
  using T = ConvertTool;
  client.Export<T>()
      .Members<&T::ToFloat, &T::ToFloatToInt, &T::GetDivisionResult, &T::CheckLongByteOne, &T::TimeNoSecond>()
      .Function("ToInt", Taking<int64_t>(T::ToInt))
      .Function("ToInt", Taking<double>(T::ToInt))
      .Function("ToInt", Taking<std::string_view>(T::ToInt))
      .Function("ToString", Taking<int64_t>(T::ToString))
      .Function("ToString", Taking<float>(T::ToString))
      .Function("ToString", FormatScriptValues);
}

}  // namespace

void ExportTools(Client& client) {
  ExportClock(client);
  ExportConversions(client);
}

}  // namespace vextor
