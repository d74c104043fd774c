#include "game/shop/Sale.h"

#include "framework/windows/UIManager.h"
#include "game/bag/BagChecks.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ServerBagData.h"
#include "game/pay/PayTables.h"
#include "game/player/ServerDataManager.h"
#include "game/shop/ServerSecretShopData.h"
#include "game/shop/ServerShopData.h"

namespace vextor {
namespace {

bool AtItsLimit(const PurchaseLimit& limit, int count) { return limit.Left() >= 0 && count >= limit.Left(); }

/// The key of the warning, if a bag that the pack's row names is full.
std::string_view FullBagOfGift(const GiftPackTableData& row) {
  constexpr int heroBag = 1, equipBag = 2, bothBags = 3;
  const auto [heroesFull, equipsFull] = CheckHeroBagAndEquipBag();
  if (equipsFull && (row.checkBag == equipBag || row.checkBag == bothBags)) return "EQUIP_BAG_FULL";
  if (heroesFull && (row.checkBag == heroBag || row.checkBag == bothBags)) return "HERO_BAG_FULL";
  return {};
}

}  // namespace

int Sale::Affordable(const PurchaseLimit& limit) const {
  const OfferPrice price = UnitPrice();
  if (price.Unit() <= 0) return 0;
  const int64_t allowed = limit.Left() < 0 ? std::numeric_limits<int>::max() : limit.Left();
  return static_cast<int>(
      std::clamp<int64_t>(Mirror<ServerBagData>().GetItemCount(price.currency) / price.Unit(), 0, allowed));
}

bool Sale::CanPayAndCarry(int count, const std::vector<BoxShowItem>& contents) const {
  const OfferPrice price = UnitPrice();
  return CheckMaterialIsFull(price.currency, int64_t{price.Unit()} * count) &&
         !AnyFull(CheckBagListForReward(contents, BagTip::Show));
}

bool GoodsSale::Outdated() const {
  return !Mirror<OpenShop>().data || std::ranges::count(Mirror<OpenShop>().data->itemList, goods) == 0;
}

std::string GoodsSale::WhyNoMore(int count) const {
  if (AtItsLimit(goods->limit(), count)) return LocalizedDataTool::GetString("SHOP_TIMES_NOTENOUGH");
  const auto currency = ItemSetMsgCtrl::GetItemTableData(UnitPrice().currency);
  return LocalizedDataTool::GetStringWithFormat("RESOURCE_LACK",
                                                currency ? LocalizedDataTool::GetString(currency->name) : "");
}

Purchase GoodsSale::Buy(int count) const {
  if (!CanPayAndCarry(count, BagPreview(goods->materialId(), count))) return Purchase::Hopeless;
  SendMsgShopBuy(goods->item.id, count, goods->item.goods_version, 0);
  return Purchase::Sent;
}

bool GiftSale::Waits() const {
  return gift->state == GIFT_STATE_WAITBUY || gift->state == GIFT_STATE_WEEKWAIT || gift->state == GIFT_STATE_DAYSWAIT;
}

OfferPrice GiftSale::UnitPrice() const { return {gift->tableData->currencytype, gift->tableData->currencyprice}; }

std::string GiftSale::WhyNoMore(int count) const {
  if (Waits()) return "";
  const GiftPackData& pack = gift->data;
  const bool atLimit = gift->sellOut() || count >= int64_t{pack.limitBuyNum} - pack.buyNum;
  if (atLimit) {
    const bool unlimited = gift->state == GIFT_STATE_NOTIMEBUY && count > pack.limitBuyNum;
    return LocalizedDataTool::GetString(unlimited ? "GIFTPACK_CURRENCY_UNENOUGH" : "SHOP_TIMES_NOTENOUGH");
  }
  const bool canPay = Mirror<ServerBagData>().GetItemCount(UnitPrice().currency) >= (count + int64_t{1}) * pack.Price;
  return canPay ? "" : LocalizedDataTool::GetString("GIFTPACK_CURRENCY_UNENOUGH");
}

Purchase GiftSale::Buy(int count) const {
  const auto refuse = [](std::string_view key) {
    Windows().ShowPopWarningByIndex(key);
    return Purchase::Refused;
  };
  const std::string& end = gift->data.OffSellTime;
  if (gift->state == GIFT_STATE_LIMITTIMEBUY && !end.empty() && !CountsDownTo(end)) return refuse("GIFTPACK_EXPIRE");
  if (!CanPayAndCarry(count, gift->items)) return Purchase::Hopeless;
  if (const std::string_view full = FullBagOfGift(*gift->tableData); !full.empty()) return refuse(full);
  SendGiftPackShopBuy(gift->data.id, count);
  return Purchase::Sent;
}

}  // namespace vextor
