#include "game/shop/ServerShopData.h"

#include "engine/LogSystem.h"
#include "framework/network/Send.h"
#include "framework/time/GameDay.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

ServerShopData::ServerShopData(int id, int64_t nextRefresh, int refreshes)
    : shopId(id),
      refreshTime(TimeDataTool::GetDateTime(nextRefresh)),
      dayEnd(NextNewDay()),
      refreshCount(refreshes),
      shopData(Table<ShopDataSet>().GetShop(id)) {}

GoodsPtr ServerShopData::NewOffer(const shopItem& record) const {
  constexpr int noShopType = -1;
  return std::make_shared<ServerShopItemData>(record, shopData ? shopData->shoptype : noShopType);
}

void ServerShopData::SetGoods(const std::vector<shopItem>& records) {
  itemList.clear();
  for (const shopItem& record : records) itemList.push_back(NewOffer(record));
  if (shopData && shopData->shoptype == SHOP_TYPE_NORMAL && shopData->shopclienttype == 0) SortList(itemList);
}

GoodsPtr ServerShopData::SetGoods(const shopItem& record) {
  const auto held = std::ranges::find(itemList, *record.id, [](const GoodsPtr& offer) { return *offer->item.id; });
  return held == itemList.end() ? nullptr : *held = NewOffer(record);
}

GoodsPtr ServerShopData::GetGoods(int materialId) const {
  const auto first = std::ranges::find_if(
      itemList, [=](const GoodsPtr& offer) { return offer->goods() && offer->materialId() == materialId; });
  return first == itemList.end() ? nullptr : *first;
}

GoodsPtr ServerShopData::GetSkinOnSale(int skinId) const {
  for (const GoodsPtr& offer : itemList) {
    if (offer->materialId() != skinId) continue;
    offer->SetFashionType();
    if (offer->IsOnSale()) return offer;
  }
  return nullptr;
}

void ServerShopData::SortList(std::vector<GoodsPtr>& offers) {
  std::erase(offers, nullptr);
  std::ranges::stable_sort(offers, {}, [](const GoodsPtr& offer) {
    const CommonShopItem* row = offer->commonItem;
    return std::tuple(!row, row ? row->sort : 0, *offer->item.id);
  });
}

std::vector<GoodsPtr> ServerShopData::GetFashionItem(std::vector<GoodsPtr> offers) {
  std::erase_if(offers, [](const GoodsPtr& offer) { return !offer || offer->fashionType == ShopFashionType::NOT; });
  return offers;
}

void SendMsgShopInfo(int id, bool refresh) {
  Send(GameMessage_CGShopInfo{.id = id, .refresh = refresh ? SHOPREFRESH_TYPE_YES : SHOPREFRESH_TYPE_NO});
}

void SendMsgShopBuy(int itemid, int num, int version, int moneyIndex) {
  const auto& shop = Mirror<OpenShop>().data;
  if (!shop) return LogSystem::Error("No shop is open to buy {0} from", itemid);
  Send(GameMessage_CGShopBuy{
      .id = shop->shopId, .shopitemid = itemid, .num = num, .goods_version = version, .money_index = moneyIndex});
}

}  // namespace vextor
