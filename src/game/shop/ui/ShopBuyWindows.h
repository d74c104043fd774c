// The popups that ask before something is bought in a shop.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/common/ui/CountStepper.h"
#include "game/shop/Sale.h"
#include "game/shop/ServerSecretShopData.h"

namespace vextor {

/// Sells an offer or a gift pack, by the record that it is opened with.
class ShopBuyWindow : public EnforceWindow {
  void OnInit() override;
  void SetData(const EventArgs& given) override;
  void OnShown() override { whileShown.Run(CountDown()); }

  void ShowGoods(const ServerShopItemData& goods) const;
  void ShowGift(const GiftSale& sale) const;
  void RenewGoods();
  void RenewGift();
  void ShowCost();
  void ShowTime() const;
  Routine CountDown();
  void OnBuy();

  template <class Kind>
  const Kind* Selling() const {
    return dynamic_cast<const Kind*>(sale_.get());
  }

  std::unique_ptr<Sale> sale_;
  OfferPrice shownPrice_;
  CountStepper stepper_;
};

/// Reminds a player who is about to buy the secret shop's normal goods of the rare ones.
class SecretBuyCurrencyWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void SetData(const EventArgs&) override;

  ServerSecretShopData::Terms shown_;
};

}  // namespace vextor
