// An item as its picture and a number.
#pragma once

#include "game/bag/ui/IconBase.h"

namespace vextor {

/// Gives the slot the item's picture, and `count` as its title.
void ShowItem(const Node& slot, int itemId, std::string_view count);

/// The icon of every kind of item for which no door names a richer one.
class PlainIcon : public IconBase {
 public:
  void Init(const ClientItemData& data, IconStyle style) override;
};

}  // namespace vextor
