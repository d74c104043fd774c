#include "game/shop/Sale.h"

#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ServerBagData.h"
#include "game/bag/Shortage.h"
#include "game/player/ServerDataManager.h"
#include "game/rewards/BagRoom.h"
#include "game/shop/ServerSecretShopData.h"
#include "game/shop/ServerShopData.h"

namespace vextor {
namespace {

bool AtItsLimit(const PurchaseLimit& limit, int count) { return limit.Left() >= 0 && count >= limit.Left(); }

/// Only the bags that the pack's row names must have room.
Refusal WhyNoRoomForGift(const GiftPackTableData& row) {
  constexpr int heroBag = 1, equipBag = 2, bothBags = 3;
  const auto [heroesFull, equipsFull] = CheckHeroBagAndEquipBag();
  if (equipsFull && (row.checkBag == equipBag || row.checkBag == bothBags)) return "EQUIP_BAG_FULL";
  if (heroesFull && (row.checkBag == heroBag || row.checkBag == bothBags)) return "HERO_BAG_FULL";
  return {};
}

/// A limited offer whose end has come.
Refusal WhyTooLate(const ServerGiftItemData& gift) {
  const std::string& end = gift.data.OffSellTime;
  return gift.state == GIFT_STATE_LIMITTIMEBUY && !end.empty() && !CountsDownTo(end) ? "GIFTPACK_EXPIRE" : "";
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
  return CheckMaterialIsFull(price.currency, int64_t{price.Unit()} * count) && !Refused(WhyNoRoomFor(contents));
}

GoodsPtr GoodsSale::Renewed() const {
  const auto& shop = Mirror<OpenShop>().data;
  if (!shop) return nullptr;
  const auto same = std::ranges::find_if(shop->itemList, [this](const GoodsPtr& offer) {
    return *offer->item.id == *goods->item.id && offer->commonItem == goods->commonItem;
  });
  return same == shop->itemList.end() ? nullptr : *same;
}

Refusal GoodsSale::WhyNoMore(int count) const {
  if (AtItsLimit(goods->limit(), count)) return "SHOP_TIMES_NOTENOUGH";
  const auto currency = ItemSetMsgCtrl::GetItemTableData(UnitPrice().currency);
  return {"RESOURCE_LACK", currency ? LocalizedDataTool::GetString(currency->name) : ""};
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

Refusal GiftSale::WhyNoMore(int count) const {
  if (Waits()) return {};
  if (AtItsLimit(gift->limit(), count)) return "SHOP_TIMES_NOTENOUGH";
  const int64_t needed = (count + int64_t{1}) * gift->data.Price;
  const bool canPay = Mirror<ServerBagData>().GetItemCount(UnitPrice().currency) >= needed;
  return canPay ? "" : "GIFTPACK_CURRENCY_UNENOUGH";
}

Purchase GiftSale::Buy(int count) const {
  if (Refused(WhyTooLate(*gift))) return Purchase::Refused;
  if (!CanPayAndCarry(count, gift->items)) return Purchase::Hopeless;
  if (Refused(WhyNoRoomForGift(*gift->tableData))) return Purchase::Refused;
  SendGiftPackShopBuy(gift->data.id, count);
  return Purchase::Sent;
}

}  // namespace vextor
