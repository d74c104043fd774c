// Collects what is logged while it lives, in place of printing it.
#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/LogSystem.h"

namespace vextor {

class LogCapture {
 public:
  LogCapture()
      : before_(LogSystem::SetOutput([this](LogType type, std::string_view line) {
          lines.emplace_back(line);
          if (type >= LogType::Warn) complaints.emplace_back(line);
        })) {}
  ~LogCapture() { LogSystem::SetOutput(std::move(before_)); }

  std::vector<std::string> lines;
  std::vector<std::string> complaints;  ///< the warnings and errors among them

 private:
  LogSystem::OutputFunction before_;
};

}  // namespace vextor
