#include "engine/LogSystem.h"

#include <cstdio>
#include <mutex>
#include <utility>

namespace vextor {
namespace {

std::recursive_mutex mutex;  // recursive: an output may itself have something to report
LogSystem::Switches switchedOn;
LogSystem::OutputFunction onOutput = [](LogType, std::string_view line) {
  std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
};

}  // namespace

void LogSystem::Output(LogType type, std::string_view line) {
  const std::scoped_lock lock(mutex);
  const bool wanted = type >= LogType::Error  ? switchedOn.error
                      : type == LogType::Warn ? switchedOn.warning
                                              : switchedOn.debug;
  if (wanted && onOutput) onOutput(type, line);
}

void LogSystem::SetSwitches(Switches switches) {
  const std::scoped_lock lock(mutex);
  switchedOn = switches;
}

LogSystem::OutputFunction LogSystem::SetOutput(OutputFunction output) {
  const std::scoped_lock lock(mutex);
  return std::exchange(onOutput, std::move(output));
}

}  // namespace vextor
