#include "game/pay/ServerMonthCard.h"

#include "framework/event/EventSystem.h"
#include "framework/network/Send.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/NoticeCenter.h"
#include "game/pay/ServerAccumulateRecharge.h"
#include "game/pay/ServerGiftShop.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/shop/ShopTables.h"
#include "game/shop/ShopTabs.h"

namespace vextor {

void ServerMonthCard::RequireData() const { Send(GameMessage_CGGetMonthCardInfo{}); }

void ServerMonthCard::SetInfos(const MonthCardInfoList& cards) {
  infos_ = cards;
  PostEvent(MessageDefine::OnMonthCardRefresh);
  NoticeCenter::Instance().SetUpdate();
}

std::vector<int> ServerMonthCard::GetShopListName() const {
  std::vector<int> names;
  for (const ShopData& shop : Table<ShopDataSet>().shopList) {
    if (!ShopIsLock(shop)) names.push_back(shop.shopname);
  }
  return names;
}

std::vector<const ShopData*> ServerMonthCard::GetShopSecondList(int index) const {
  const std::vector<int> names = GetShopListName();
  if (index < 0 || index >= std::ssize(names)) return {};
  return RowsWhere(Table<ShopDataSet>().shopList,
                   [&](const ShopData& shop) { return shop.shopname == names[index] && !ShopIsLock(shop); });
}

bool ServerMonthCard::IsHaveShopRed(int shopTag) const {
  switch (shopTag) {
    case WelfareId:
      return std::ranges::count(Mirror<ServerAccumulateRecharge>().accmulateDataList(), AccumulateType::NotReceive,
                                &AccumulateData::accumulateType) > 0;
    case GiftSecond: return Mirror<ServerGiftShop>().IsGetFreeDayGift();
    case MonthCardId:
      return infos_ && std::ranges::any_of(infos_->infos, [](const MonthCardInfo& card) {
               return card.status != MCS_CAN && !card.reward;
             });
    default: return false;
  }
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
