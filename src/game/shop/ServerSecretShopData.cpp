#include "game/shop/ServerSecretShopData.h"

#include "framework/network/Send.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/DropTables.h"
#include "game/bag/Shortage.h"
#include "game/common/CommonEnum.h"
#include "game/rewards/BagRoom.h"
#include "game/rewards/Gains.h"

namespace vextor {
namespace {

void AppendGoods(std::vector<itemInfo>& list, const std::vector<itemInfo>& goods) {
  for (const itemInfo& item : goods) list.push_back({.id = item.id, .nums = item.nums});
}

void TellOfferIsOver() {
  Windows().ShowPopWarningByIndex("SHOP_SECRET_TIME_UP");
  PostEvent(MessageDefine::OnCloseShop);
}

}  // namespace

std::vector<BoxShowItem> BagPreview(int itemId, int count) {
  const DropBoxTableData* box = Table<DropDataSet>().GetDropBoxData(itemId);
  return box ? box->Preview(count) : std::vector<BoxShowItem>{{itemId, count}};
}

void ServerSecretShopData::SendGetSecretShopData(bool needRet) {
  GameMessage_CGSecretShopInfo request;
  if (!needRet) request.viewtag = view = 1;
  Send(request);
}

void ServerSecretShopData::InitSecretShopDataFromServer(const GameMessage_GCSecretShopInfoRET& reply) {
  if (reply.result == 0 && !reply.shopdata.empty()) SetServerSecretShopData(&reply.shopdata.front());
}

void ServerSecretShopData::SetServerSecretShopData(const SecretShopData* offer) {
  cfgid = offer ? 1 : 0;
  if (!offer) return;
  level = offer->level;
  view = offer->view;
  endTime = offer->expirytime;
  price_n = offer->price_n;
  price_r = offer->price_r;
  itemlistN.clear();
  itemlistR.clear();
  SetNGoods(offer->normalgoods);
  if (level > 0) SetRGoods(offer->raregoods);
}

void ServerSecretShopData::SetNGoods(const std::vector<itemInfo>& goods) { AppendGoods(itemlistN, goods); }
void ServerSecretShopData::SetRGoods(const std::vector<itemInfo>& goods) { AppendGoods(itemlistR, goods); }

bool ServerSecretShopData::IsHaveSecretShop() const {
  return cfgid != 0 && TimeDataTool::GetCurrentTimeAsLong() < endTime;
}

void ServerSecretShopData::CheckSecretShop() const {
  if (IsHaveFaceActivity()) Windows().OpenLuaWindow("UI/LuaWindow/ShopSecretWindow");
}

void ServerSecretShopData::GoYuanBaoBuy(bool needcheck) const {
  if (!IsHaveSecretShop()) return TellOfferIsOver();
  if (needcheck && level > 0) return CheckSecretBuyCurrency();
  Buy(SSL_Normal);
}

void ServerSecretShopData::GoLingshiBuy() const {
  if (IsHaveSecretShop() && level > 0) return Buy(SSL_Rare);
  TellOfferIsOver();
}

void ServerSecretShopData::Buy(SecretShopLevel tier) const {
  const bool rare = tier == SSL_Rare;
  if (!CheckMaterialIsFull(rare ? CommonEnum::Currency2Id : CommonEnum::Currency1Id, rare ? price_r : price_n)) return;
  std::vector<itemInfo> goods = itemlistN;
  if (rare) AppendGoods(goods, itemlistR);
  std::vector<BoxShowItem> preview;
  for (const itemInfo& item : goods) std::ranges::copy(BagPreview(item.id, item.nums), std::back_inserter(preview));
  if (!Refused(WhyNoRoomFor(preview))) SendSecretShopBuy(tier);
}

void ServerSecretShopData::OnSecretShopBuyRet(const GameMessage_GCSecretShopBuyRet& reply) {
  if (reply.result != 0) return;
  cfgid = 0;
  if (!reply.rewards.Has()) return;
  Windows().CloseEnforceWindow(EnforceWindowPage::CheckSecretBuyCurrency);
  ShowAndAddReward(reply.rewards);
}

void CheckSecretBuyCurrency() { Windows().OpenEnforceWindow(EnforceWindowPage::CheckSecretBuyCurrency); }

void SendSecretShopBuy(int level) { Send(GameMessage_CGSecretShopBuy{.level = level}); }

}  // namespace vextor
