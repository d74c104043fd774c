// The player's month cards, the payback of earlier recharges, and the tabs of the shop page with their red dots.
#pragma once

#include <optional>

#include "game/pay/PayMessages.h"

namespace vextor {

struct ShopData;

class ServerMonthCard {
 public:
  void RequireData() const;

  /// Posts OnMonthCardRefresh.
  void SetInfos(const MonthCardInfoList& cards);
  const std::optional<MonthCardInfoList>& GetInfos() const { return infos_; }

  /// The name of each shop that is unlocked now, in the table's order; shops of one tab repeat it.
  std::vector<int> GetShopListName() const;

  /// The unlocked shops of the name at that place.
  std::vector<const ShopData*> GetShopSecondList(int index) const;

  /// Whether something waits to be claimed in the shop of that tag.
  bool IsHaveShopRed(int shopTag) const;

 private:
  std::optional<MonthCardInfoList> infos_;
};

void SendMonthCardBuy(int id);
void SendRewardMonthCard(int cardType);

bool IsHaveRechargeBack();  ///< the payback has not been claimed yet
void SendGetPaybackInfo();
void SendGetPayback();

/// The item that stands for a card that is paid back: 1 a normal one, 2 a senior one. None for other numbers.
std::optional<int> ItemOfPaybackCard(int card);

/// Opens the payback's popup.
struct PayBackWarningWindowArgs {
  std::vector<int> monthcardid;  ///< 1 a normal card, 2 a senior one
  int payback = 0;
  std::vector<int> Rewards;  ///< item ids
};

}  // namespace vextor
