// What a role pays with materials. Each function gives the new totals of what it has touched, or changes nothing.
#pragma once

#include "game/bag/ItemRecords.h"
#include "game/bag/ItemTables.h"
#include "practice/server/Player.h"

namespace vextor::practice {

using Totals = std::optional<std::vector<itemInfo>>;

Totals UseUp(Player& player, const std::vector<materialInfo>& price, int64_t gold);

/// So many times, one material for another.
Totals Convert(Player& player, materialInfo source, materialInfo product, int gold, int times);

}  // namespace vextor::practice
