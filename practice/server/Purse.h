// A role's currencies, by their item ids. Every change is pushed to the client.
#pragma once

#include "practice/server/Player.h"

namespace vextor::practice {

/// False, and no change, if the role has not so much.
[[nodiscard]] bool Pay(Player& player, int currency, int64_t amount);
void Earn(Player& player, int currency, int64_t amount);

}  // namespace vextor::practice
