// Has the last word when an exception ends the process: one log line with its reason and the application's id.
#pragma once

#include <exception>
#include <string_view>

#include "engine/Single.h"

namespace vextor {

class CrashReportAgent : public Single<CrashReportAgent> {
 public:
  CrashReportAgent();
  ~CrashReportAgent() { std::set_terminate(before_); }

 private:
  [[noreturn]] static void Report();

  std::string_view appId_;
  std::terminate_handler before_;
};

}  // namespace vextor
