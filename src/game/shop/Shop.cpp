// What shops add to the client.
#include "framework/Client.h"
#include "framework/event/EventSystem.h"
#include "game/Game.h"
#include "game/account/FetchChain.h"
#include "game/bag/ItemTips.h"
#include "game/bag/Rewards.h"
#include "game/bag/ServerBagData.h"
#include "game/hero/HeroFashionTables.h"
#include "game/shop/ServerSecretShopData.h"
#include "game/shop/ServerShopData.h"
#include "game/shop/ShopExports.h"
#include "game/shop/ShopMessages.h"
#include "game/shop/ShopTables.h"
#include "game/shop/ui/QuickPurchaseWindow.h"
#include "game/shop/ui/ShopBuyWindows.h"
#include "game/shop/ui/ShopEntries.h"
#include "game/shop/ui/ShopWindow.h"

namespace vextor {
namespace {

void OnShopInfoRET(const GameMessage_GCShopInfoRET& reply) {
  const auto shop = std::make_shared<ServerShopData>(reply.id, reply.refreshtime, reply.manual_refresh);
  shop->SetGoods(reply.shopItems);
  Mirror<OpenShop>().data = shop;
  Mirror<ServerBagData>().RemoveItem(reply.refreshMaterial, reply.refreshNum);
}

void OnShopBuyRET(const GameMessage_GCShopBuyRET& reply) {
  constexpr int goodsHaveChanged = 4602;
  if (reply.result != 0) {
    ShowError(reply.result);
    if (reply.result == goodsHaveChanged) SendMsgShopInfo(reply.id, false);
    return;
  }
  const auto& shop = Mirror<OpenShop>().data;
  const GoodsPtr bought = shop && reply.shopitemid.Has() ? shop->SetGoods(*reply.shopitemid) : nullptr;
  AddReward(reply.rewards);
  Mirror<ServerBagData>().RemoveItem(reply.moneytype, reply.moneynum);
  const bool hasOwnPopup = bought && Table<HeroFashionDataSet>().GetHeroFashionMainData(bought->materialId());
  if (!hasOwnPopup) ShowRewardWarning(*reply.rewards);
  PostEvent(MessageDefine::OnShopBuyRET);
}

void SecretShopInfoRET(const GameMessage_GCSecretShopInfoRET& reply) {
  if (FetchChain::Instance().Awaits(ServerDataType::SecretShopData)) Mirror<ServerSecretShopData>() = {};
  Mirror<ServerSecretShopData>().InitSecretShopDataFromServer(reply);
}

}  // namespace

void AddShop(Client& client) {
  client.Table<ShopDataSet>();

  client.Messages(ShopMessages());
  KeepInMirror<ServerSecretShopData>(client);
  KeepPerRole<OpenShop>(client);

  client.On<GameMessage_GCShopInfoRET>(OnShopInfoRET, MessageDefine::OnShopInfoRET);
  client.OnAnyResult<GameMessage_GCShopBuyRET>(OnShopBuyRET);
  OnFetched<GameMessage_GCSecretShopInfoRET>(
      client, ServerDataType::SecretShopData, [] { Mirror<ServerSecretShopData>().SendGetSecretShopData(true); },
      SecretShopInfoRET);
  client.On<GameMessage_GCSecretShopBuyRet>(
      [](auto& reply) { Mirror<ServerSecretShopData>().OnSecretShopBuyRet(reply); }, MessageDefine::OnCloseShop);

  client.Page(WindowPage::ShopWindow, Make<ShopWindow>);
  client.Popup(EnforceWindowPage::ShopItemBuyWindow, Make<ShopBuyWindow>);
  client.Popup(EnforceWindowPage::ShopGiftItemBuyWindow, Make<ShopBuyWindow>);
  client.Popup(EnforceWindowPage::CheckSecretBuyCurrency, Make<SecretBuyCurrencyWindow>);
  client.Popup(EnforceWindowPage::QuickPurchaseWindow, Make<QuickPurchaseWindow>);
  client.Popup(EnforceWindowPage::QuickGoToShopWindow, Make<QuickGoToShopWindow>);
  client.Component<ShopItem>();
  client.Component<FashionShopItem>();
  client.Component<ShopPackageItem>();

  ExportShop(client);
}

}  // namespace vextor
