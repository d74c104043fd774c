// Where an instance's currency is exchanged for rewards. The offers are those of one of the server's activities.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/activity/ActivityMessages.h"
#include "game/common/ui/CountStepper.h"
#include "game/instance/InstanceArgs.h"

namespace vextor {

struct ExchangeOffer {
  bool Selling() const { return made < exchange.limit; }

  int activityId = 0;
  activityExchange exchange;
  int made = 0;  ///< times so far
};

/// None when the activity is over.
std::vector<ExchangeOffer> OffersOf(int activityId);

class ActivityInstanceSkinShop : public EnforceWindowOf<ActivityInstanceSkinShopArgs> {
 public:
  void RefreshShop();

 private:
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
};

/// Asks how many times.
class SkinShopBuyWindow : public EnforceWindowOf<ExchangeOffer> {
  void OnInit() override;
  void Refresh() override;
  void Renew();
  void ShowOffer(int times);
  void RefreshText() const;

  CountStepper count_;
};

}  // namespace vextor
