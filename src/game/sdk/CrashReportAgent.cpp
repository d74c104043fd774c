/*
 * Takes over the terminate handler while the agent lives and puts the earlier one back afterwards.
 */
#include "game/sdk/CrashReportAgent.h"

#include "engine/LogSystem.h"
#include "game/sdk/Publisher.h"

namespace vextor {

CrashReportAgent::CrashReportAgent()
    : appId_(Publisher::Current().CrashReportAppId()), before_(std::set_terminate(Report)) {
  LogSystem::Output(LogType::Info, Format("crash reports are on, application id \"{0}\"", appId_));
}

void CrashReportAgent::Report() {
  std::string reason = "no reason given";
  try {
    // There may be no exception at all; then, as for types outside std::exception, the default
    // reason stays.
    if (const auto thrown = std::current_exception()) std::rethrow_exception(thrown);
  } catch (const std::exception& exception) {
    reason = exception.what();
  } catch (...) {
  }
  LogSystem::Error("crash of \"{0}\": {1}", Instance().appId_, reason);
  // A terminate handler must not return.
  std::abort();
}

}  // namespace vextor
