// The console's commands that are a series of others.
#pragma once

#include <cstdint>
#include <span>
#include <string_view>
#include <vector>

namespace vextor {

struct GMStep {
  std::string_view command;
  std::vector<int64_t> args = {};
  int times = 1;
};

struct GMMacro {
  std::string_view name, help;
  std::vector<GMStep> steps;
};

std::span<const GMMacro> GMMacros();

}  // namespace vextor
