// The player's month cards, and the payback of earlier recharges.
#pragma once

#include <optional>

#include "game/pay/PayMessages.h"

namespace vextor {

class ServerMonthCard {
 public:
  void RequireData() const;
  void OnBought();
  /// The list does not tell yet of the card that was bought last.
  bool IsOutdated() const { return isOutdated_; }

  /// Posts OnMonthCardRefresh.
  void SetInfos(const MonthCardInfoList& cards);
  const std::optional<MonthCardInfoList>& GetInfos() const { return infos_; }

  /// Today's, of a card that the player holds.
  bool AnyRewardWaits() const;

  std::vector<int> shop1NameList;  ///< for scripts: the shop's tabs as they were when first asked for

 private:
  std::optional<MonthCardInfoList> infos_;
  bool isOutdated_ = false;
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
