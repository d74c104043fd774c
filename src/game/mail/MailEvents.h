// What the mail's events carry.
#pragma once

#include <cstdint>

namespace vextor {

/// Of OnRequireRewardRET: the letter whose gifts have been collected.
struct RequireRewardRetArgs {
  int64_t mailguid = 0;
};

}  // namespace vextor
