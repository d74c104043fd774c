// The program that ./run starts.
#include <iostream>
#include <vector>

#include "engine/LogSystem.h"
#include "practice/CommandLine.h"

namespace {

/// The client notes every strike of a battle as a warning. On a terminal they would bury those that warn.
void KeepStrikesOffTheTerminal() {
  using vextor::LogSystem, vextor::LogType;
  LogSystem::SetOutput([write = LogSystem::SetOutput({})](LogType type, std::string_view line) {
    if (!line.starts_with("[Warn]:OnSkillEvent_")) write(type, line);
  });
}

}  // namespace

int main(int count, char** words) {
  KeepStrikesOffTheTerminal();
  const std::vector<std::string_view> args(words + 1, words + count);
  return static_cast<int>(vextor::practice::RunCommandLine(args, std::cout, std::cerr));
}
