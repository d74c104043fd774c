// What the dialogs need to know of the currencies and materials that they name.
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

/// Nothing for an item that the tables do not know.
std::optional<std::string> ItemName(int itemId);

/// Gives the slot the item's picture, and `count` as its title.
void ShowItem(const Node& slot, int itemId, std::string_view count);

/// Whether the player has so many; if not, a toast says what is short.
bool CheckMaterialIsFull(int itemId, int count);

}  // namespace vextor
