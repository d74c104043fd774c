// What a role pays with, by item ids: its currencies, and whatever else a price names. Every change is pushed to the
// client.
#pragma once

#include "practice/server/Player.h"

namespace vextor::practice {

/// False, and no change, if the role has not so much.
[[nodiscard]] bool Pay(Player& player, int currency, int64_t amount);
void Earn(Player& player, int currency, int64_t amount);

/// A fight that is not won costs only one point of the stamina paid for it.
void GiveBackStamina(Player& player, int paid);

/// What has grown since the last time, by the rule by which the client lets it grow on the screen.
void RecoverStamina(Player& player);

}  // namespace vextor::practice
