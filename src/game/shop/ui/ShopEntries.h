// The entries of the lists of goods, gifts and skins. Lists reuse them, so each Init sets all that it shows.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/tables/BoxShowItem.h"

namespace vextor {

class ServerGiftItemData;
class ServerShopItemData;

/// An offer or a gift pack: they share one list.
class ShopItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://ShopWindow/ShopItem";

  void Init(const ServerShopItemData& goods);
  void InitGiftPackData(const std::shared_ptr<ServerGiftItemData>& pack);

 private:
  RoutineHandle wait_;  // for the sale of a pack
};

class FashionShopItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://ShopWindow/ShopSkin";

  void Init(const ServerShopItemData& goods, bool owned) const;
};

/// A line of what a package holds.
class ShopPackageItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://ShopWindow/ShopPackageItem";

  void Init(BoxShowItem content, bool byMail = false) const;
};

/// Fills the list "item", and the "level" in its "circle", of an entry or of the buy popup.
void ShowGoodsIcon(const Node& ui, const ServerShopItemData& goods);

}  // namespace vextor
