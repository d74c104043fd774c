// The one log of the process. It may be written from any thread.
#pragma once

#include <functional>

#include "engine/Format.h"

namespace vextor {

enum class LogType { Debug, Info, Warn, Error, Assert };

class LogSystem {
 public:
  using OutputFunction = std::function<void(LogType, std::string_view line)>;

  static void Debug(std::string_view format, const auto&... args) {
    Output(LogType::Debug, "[Debug]:" + Format(format, args...));
  }
  static void Warn(std::string_view format, const auto&... args) {
    Output(LogType::Warn, "[Warn]:" + Format(format, args...));
  }
  static void Error(std::string_view format, const auto&... args) {
    Output(LogType::Error, "[Error]:" + Format(format, args...));
  }

  /// Hands a finished line to the output, one line at a time, on the caller's thread.
  static void Output(LogType type, std::string_view line);

  /// Which lines reach the output; all at first.
  struct Switches {
    bool debug = true, warning = true, error = true;
  };
  static void SetSwitches(Switches switches);

  /// Replaces the output, which is standard error at first, and returns the one before. An empty one drops all lines.
  static OutputFunction SetOutput(OutputFunction output);
};

}  // namespace vextor
