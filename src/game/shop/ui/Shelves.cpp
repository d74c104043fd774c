#include "game/shop/ui/Shelves.h"

#include <cmath>

#include "engine/ui/Scrolling.h"
#include "engine/ui/Stage.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/common/CommonEnum.h"
#include "game/common/ui/SmallWidgets.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroPopupArgs.h"
#include "game/hero/ServerHeroSkinData.h"
#include "game/player/ServerDataManager.h"
#include "game/shop/Sale.h"
#include "game/shop/ServerShopData.h"
#include "game/shop/ui/ShopEntries.h"

namespace vextor {
namespace {

void RevealEntry(const Node& list, int index) {
  if (index < list.Count()) list.Reach(std::to_string(index)).Press();
}

/// Past the end if none has that id.
int PlaceOfGoods(const std::vector<GoodsPtr>& offers, int goodsId) {
  const auto isIt = [goodsId](const GoodsPtr& offer) { return offer->goods() && offer->goods()->id == goodsId; };
  return std::ranges::find_if(offers, isIt) - offers.begin();
}

bool OwnsSkin(const GoodsPtr& offer) { return Mirror<ServerHeroSkinData>().HaveFashion(offer->dataid); }

void OnBuyFashion(const ServerShopItemData& offer) {
  const auto* skin = Table<HeroFashionDataSet>().GetHeroFashionMainData(offer.materialId());
  if (!skin) return;
  Windows().OpenEnforceWindow(
      EnforceWindowPage::HeroFashionWindow,
      HeroFashionArgs{.from = FormSysEnum::Shop, .fasionId = skin->id, .heroGroup = skin->herogroupid});
}

std::string SecretTimeLeft() {
  const int64_t now = TimeDataTool::GetCurrentTimeAsLong();
  return TimeDataTool::GetRemainTimeHMS(std::max(Mirror<ServerSecretShopData>().endTime, now));
}

void OnBuyGift(const GiftPtr& gift) {
  if (gift->gone()) return;
  Windows().OpenEnforceWindow(EnforceWindowPage::ShopGiftItemBuyWindow, ShopGiftItemBuyWindowArgs{gift});
}

}  // namespace

void GoodsShelf::ShowGoods(const ServerShopData& shop, int reveal) {
  const Vec2 scrolled = ui.ScrollOffset();  // a purchase leaves the player where they were
  ui.Rows(shop.itemList.size(), [&](int index, Node entry) {
    const GoodsPtr offer = shop.itemList[index];
    entry.As<ShopItem>().Init(*offer);
    entry.Click(
        [offer] { Windows().OpenEnforceWindow(EnforceWindowPage::ShopItemBuyWindow, ShopItemBuyWindowArgs{offer}); });
  });
  Arrange(ValueOf(shop.shopData, &ShopData::shoptype) == SHOP_TYPE_RANDOM);
  ui.ScrollOffset(scrolled);
  if (reveal >= 1) RevealEntry(ui, PlaceOfGoods(shop.itemList, reveal));
}

void GoodsShelf::ShowGifts(int reveal) {
  Mirror<ServerGiftShop>().Rank();
  const std::vector<GiftPtr> gifts = Mirror<ServerGiftShop>().itemList;
  ui.Rows(gifts.size(), [&](int index, Node entry) {
    entry.As<ShopItem>().InitGiftPackData(gifts[index]);
    const Action buy = [gift = gifts[index]] { OnBuyGift(gift); };
    entry.Click(buy)["free"].Click(buy);
  });
  Arrange(false);
  ui.ScrollOffset({});
  const auto wanted = std::ranges::find(gifts, reveal, [](const GiftPtr& gift) { return *gift->data.id; });
  if (reveal >= 1) RevealEntry(ui, wanted - gifts.begin());
}

void GoodsShelf::Arrange(bool random) const {
  LetFingersScroll(ui, !random);
  const int count = ui.Count();
  if (count == 0) return;
  const int fitting = static_cast<int>(std::ceil(ui.Size().x / std::max(ui[0].Size().x, 1.f)));
  const int columns = std::max(1, count > 2 * fitting ? (count + 1) / 2
                                  : random            ? ConstantDataTool::GetIntVal("random_shop_num") / 2
                                                      : fitting);
  ui.Columns(columns);

  // The first entry of each row carries the board that the row stands on.
  for (int index = 0; index < count; ++index) {
    const bool lastRow = index + columns >= count;
    ui[index].Page("back", index % columns != 0 ? "no" : index == 0 ? "top" : lastRow ? "bottom" : "middle");
  }
}

void SkinShelf::ShowSkins(const ServerShopData& shop, int reveal) {
  skins_ = ServerShopData::GetFashionItem(shop.itemList);
  std::ranges::stable_partition(skins_, std::not_fn(OwnsSkin));
  ui.VirtualRows(skins_.size(), [this](int index, Node entry) {
    entry.As<FashionShopItem>().Init(*skins_[index], OwnsSkin(skins_[index]));
    entry.Click([offer = skins_[index]] { OnBuyFashion(*offer); });
  });
  for (const Node& entry : ui.Children()) entry.Play("open");
  if (reveal >= 1) RevealEntry(ui, PlaceOfGoods(skins_, reveal));
}

void SecretShelf::OnInit() {
  const auto buys = [this](const Action& buy) {
    return [this, buy] {
      if (Mirror<ServerSecretShopData>().GetTerms() == shown_) return buy();
      ShowOffer();
      Stage::Instance().Rest(ui);
    };
  };
  ui["btnYuanbao"].Click(buys([] { Mirror<ServerSecretShopData>().GoYuanBaoBuy(true); }));
  ui["btnLingshi"].Click(buys([] { Mirror<ServerSecretShopData>().GoLingshiBuy(); }));
}

void SecretShelf::ShowOffer() {
  const ServerSecretShopData& offer = Mirror<ServerSecretShopData>();
  shown_ = offer.GetTerms();
  if (offer.cfgid == 0) return;
  const bool rare = offer.level != 0;
  const Node bundles = ui.Page("location", rare ? "lingshi" : "yuanbao")["cmptSecret"];
  const IconStyle style{.shownum = true, .usetip = true};
  bundles.Page("shopType", rare ? "rare" : "normal");
  ClientRewardListTool::GetShowItemList(offer.itemlistN, bundles["listYuanban"].Clear(), style);
  ClientRewardListTool::GetShowItemList(offer.itemlistR, bundles["listLingshi"].Clear(), style);
  ui["btnYuanbao"].As<ResourcesComponent>().InitCompared(CommonEnum::Currency1Id, offer.price_n);
  ui["btnLingshi"].As<ResourcesComponent>().InitCompared(CommonEnum::Currency2Id, offer.price_r);
  countDown_.Restart(Life(), TellByClock(ui["time"], SecretTimeLeft));
}

}  // namespace vextor
