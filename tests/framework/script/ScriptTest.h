// The fixture for tests that run scripts inside the client.
#pragma once

#include "framework/script/ScriptSystem.h"
#include "tests/support/FrameworkTest.h"

namespace vextor {

class ScriptTest : public FrameworkTest {
 protected:
  /// The script's first result, or its error.
  static std::string Run(const std::string& code) {
    const auto result = Scripts().state.Run(code);
    return result ? result->ToString() : result.error().reason;
  }

  /// What scripts have printed since the last call, divided by spaces.
  std::string Said() {
    constexpr std::string_view printed = "[Debug]:";
    std::string said;
    for (const std::string& line : std::exchange(log.lines, {})) {
      if (line.starts_with(printed)) said += (said.empty() ? "" : " ") + line.substr(printed.size());
    }
    return said;
  }

  /// Both stages of the start-up; what they log is not the test's business.
  void StartQuietly() {
    settings.Debug = true;
    Start();
    log.lines.clear();
    log.complaints.clear();
  }
};

}  // namespace vextor
