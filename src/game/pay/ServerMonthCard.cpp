#include "game/pay/ServerMonthCard.h"

#include "framework/event/EventSystem.h"
#include "framework/network/Send.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {

void ServerMonthCard::RequireData() const { Send(GameMessage_CGGetMonthCardInfo{}); }

void ServerMonthCard::OnBought() {
  isOutdated_ = true;
  RequireData();
}

void ServerMonthCard::SetInfos(const MonthCardInfoList& cards) {
  infos_ = cards;
  isOutdated_ = false;
  PostEvent(MessageDefine::OnMonthCardRefresh);
}

bool ServerMonthCard::AnyRewardWaits() const {
  return infos_ && std::ranges::any_of(
                       infos_->infos, [](const MonthCardInfo& card) { return card.status != MCS_CAN && !card.reward; });
}

void SendMonthCardBuy(int id) { Send(GameMessage_CGBuyMonthCard{.cardid = id}); }
void SendRewardMonthCard(int cardType) { Send(GameMessage_CGRewardMonthCard{.type = cardType}); }

bool IsHaveRechargeBack() { return !Mirror<ServerPlayerData>().playerData.getpayback; }
void SendGetPaybackInfo() { Send(GameMessage_CGGetPaybackInfo{}); }
void SendGetPayback() { Send(GameMessage_CGRewardPayback{}); }

std::optional<int> ItemOfPaybackCard(int card) {
  if (card != 1 && card != 2) return std::nullopt;
  return ConstantDataTool::GetIntVal(card == 1 ? "rechargereturn_monthcard_id" : "rechargereturn_seniormonthcard_id");
}

}  // namespace vextor
