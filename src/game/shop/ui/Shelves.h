// The parts of the shop page that show what the server has on offer. Those of the charge shops are in pay/ui.
#pragma once

#include "engine/ui/Widget.h"
#include "game/shop/ServerSecretShopData.h"
#include "game/shop/ServerShopItemData.h"

namespace vextor {

class ServerShopData;

/// Goods or gift packs, in two rows. `reveal` names one of them that is tapped for the player, or none.
class GoodsShelf : public Widget {
 public:
  void ShowGoods(const ServerShopData& shop, int reveal);
  void ShowGifts(int reveal);

 private:
  void Arrange(bool random) const;
};

class SkinShelf : public Widget {
 public:
  void ShowSkins(const ServerShopData& shop, int reveal);

 private:
  std::vector<GoodsPtr> skins_;  // those that the player owns stand last
};

class SecretShelf : public Widget {
 public:
  void ShowOffer();

 private:
  void OnInit() override;

  ServerSecretShopData::Terms shown_;
  RoutineHandle countDown_;
};

}  // namespace vextor
