#include "engine/LogSystem.h"

#include <cstdio>
#include <mutex>
#include <utility>

namespace vextor {
namespace {

std::recursive_mutex mutex;  // recursive: an output may itself have something to report
LogSystem::OutputFunction onOutput = [](LogType, std::string_view line) {
  std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
};

}  // namespace

void LogSystem::Output(LogType type, std::string_view line) {
  const std::scoped_lock lock(mutex);
  if (onOutput) onOutput(type, line);
}

LogSystem::OutputFunction LogSystem::SetOutput(OutputFunction output) {
  const std::scoped_lock lock(mutex);
  return std::exchange(onOutput, std::move(output));
}

}  // namespace vextor
