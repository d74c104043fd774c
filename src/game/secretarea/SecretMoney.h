// The money of the secret area, of which a player can hold only so much.
#pragma once

#include <cstdint>

namespace vextor {

int64_t GetPlayerSecretGold();

/// If `gain` on top of `held` reaches the cap, a banner says so and the answer is true. Otherwise the gain is the
/// caller's to announce.
bool PromptMoneyCap(int64_t held, int64_t gain);

}  // namespace vextor
