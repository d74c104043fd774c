// Where the pictures of items are.
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

class ClientItemData;

/// From the package of its kind: a hero's head for a card, the large coin for a currency.
std::string PictureOfKind(const ClientItemData& data);

/// For counters and prices: from the package of resources, and failing that from its kind's.
std::string ItemPicture(int itemId);

/// For the slots that take any item: from the package of materials, and failing that from its kind's.
std::string PictureOfItem(const ClientItemData& data);

std::string QualityFrame(int quality);
std::string SuitBadge(int suitId);

/// Gives the slot the item's picture, and `count` as its title.
void ShowItem(const Node& slot, int itemId, std::string_view count);

}  // namespace vextor
