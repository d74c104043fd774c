// An item's small picture with an amount: a price, a cost, or what the player has. Whatever of it depends on that
// follows the player's state by itself.
//
//   ui["cost"].As<ResourcesComponent>().InitCompared(CommonEnum::GoldId, 1200);
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

class PriceLabel : public Widget {
 public:
  void Init(int itemId, int64_t showNum);
  /// With what the player has of it.
  void Init(int itemId);

 protected:
  /// The text that holds the amount.
  virtual Node Amount() const { return ui["presentPrice"]; }
  void Show(int itemId, std::string_view amount) const;
  /// Does it now, and whenever the player has more or less.
  void Follow(Action show);

 private:
  void OnInit() override;

  Action show_;
};

class ResourcesComponent : public PriceLabel {
 public:
  static constexpr std::string_view item = "ui://CommonTools/ResourcesComponent";

  /// In the colour that tells whether the player has so much.
  void InitCompared(int itemId, int64_t showNum);
  /// "3/10": what the player has, and the limit.
  void InitLimit(int itemId, int64_t limitNum);
  /// For InitCompared; at first white and red.
  void SetColor(Color enough, Color notEnough);

 private:
  Node Amount() const override { return ui["title"]; }

  Color enoughColor_, notEnoughColor_{1, 0, 0};
};

class ShopResComponent : public PriceLabel {
 public:
  static constexpr std::string_view item = "ui://ShopWindow/ResourcesComponent";

  /// A `discount` other than 0 is the lower price itself; the full one is then shown struck out.
  void Init(int moneyId, int64_t price, int64_t discount);
};

class ResourcesShop : public PriceLabel {
 public:
  static constexpr std::string_view item = "ui://ActivityInstanceWindow/ResourcesShop";
};

}  // namespace vextor
