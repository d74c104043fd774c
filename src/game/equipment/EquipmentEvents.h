// What the equipment's events carry.
#pragma once

#include <cstdint>

namespace vextor {

/// Of OnLevelEquipRet.
struct EquipLevelupArgs {
  bool error = false;  ///< the server has refused
  bool success = false;
  int64_t equipGuid = 0;
};

}  // namespace vextor
