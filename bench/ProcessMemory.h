// What the system says of this process's memory.
#pragma once

#include <fstream>
#include <string>

namespace vextor {

/// "VmRSS:" is the memory in use and "VmHWM:" the most since the mark was cleared.
inline double StatusBytes(std::string_view name) {
  std::ifstream status("/proc/self/status");
  for (std::string word; status >> word && word != name;) {
  }
  double kilobytes = 0;
  status >> kilobytes;
  return kilobytes * 1024;
}

}  // namespace vextor
