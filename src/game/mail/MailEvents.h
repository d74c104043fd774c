// What the mail's events carry.
#pragma once

#include <cstdint>

namespace vextor {

/// Of OnRequireRewardRET: the letter whose gifts have been collected.
struct RequireRewardRetArgs {
  int64_t mailguid = 0;
};

/// Of OnGetGiftBag: how a gift code has fared.
struct GiftBagArg {
  bool getSuccess = false;
};

}  // namespace vextor
