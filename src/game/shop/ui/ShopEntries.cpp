#include "game/shop/ui/ShopEntries.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/common/CommonEnum.h"
#include "game/common/ui/SmallWidgets.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroFashionTables.h"
#include "game/pay/ui/ChargeEntries.h"
#include "game/shop/ServerGiftShop.h"
#include "game/shop/ServerShopItemData.h"

namespace vextor {
namespace {

constexpr std::string_view TAG[] = {"",         "ShopNew",  "ShopSelling", "ShopLimit", "ShopPromotion", "ShopOff1",
                                    "ShopOff2", "ShopOff2", "ShopOff3",    "ShopOff4",  "ShopOff5",      "ShopOff6",
                                    "ShopOff7", "ShopOff8", "ShopOff9",    "ShopOff75"};

void ShowEntryHead(const Node& entry, TextId name, const std::string& limit, int tag, bool soldOut) {
  entry.Page("state", soldOut ? 1 : 0);
  entry["name"].Text(LocalizedDataTool::GetDescriptById(name));
  entry["numLimitCmpt"].Show(!limit.empty())["numLimit"].Text(limit);
  entry["goodTag"].Icon(UITool::GetPublicRes(tag >= 0 && tag < std::ssize(TAG) ? TAG[tag] : ""));
}

void ShowEntryHead(const Node& entry, const ServerShopItemData& goods) {
  ShowEntryHead(entry, ValueOf(goods.goods(), &GoodsRawData::goodsname), goods.numLimit(), goods.GetTag(),
                goods.sellOut());
}

void ShowUnitPrice(const Node& label, OfferPrice price) {
  label.As<ShopResComponent>().Init(price.currency, price.price, price.discount);
}

/// The time until then in its largest unit; empty once it is reached.
std::string TimesSpine(std::string_view moment) {
  using namespace std::chrono;
  if (!CountsDownTo(moment)) return "";
  const TimeSpan left = TimeDataTool::TransfromStr(moment) - TimeDataTool::GetCurrentTime();
  for (const auto& [unit, key] : {std::pair<TimeSpan, const char*>{days(1), "MAIL_REMAIN_DAY"},
                                  {hours(1), "MAIL_REMAIN_HOUR"},
                                  {minutes(1), "MAIL_REMAIN_MIN"}}) {
    if (left >= unit) return LocalizedDataTool::GetStringWithFormat(key, left / unit);
  }
  return LocalizedDataTool::GetString("GIFTPACK_SOON");
}

std::string TimeToSale(const ServerGiftItemData& gift) {
  const bool byWeekday = gift.state == GIFT_STATE_WEEKWAIT;
  return (byWeekday ? gift.onsellTime() : TimesSpine(*gift.data.OnSellTime)) +
         LocalizedDataTool::GetString("GIFTPACK_ONSELLTIME");
}

}  // namespace

void ShopItem::Init(const ServerShopItemData& goods) {
  wait_.Stop();
  for (const char* controller : {"tpye", "free", "upperShelf", "limitedTime"}) ui.Page(controller, 0);
  ui["remainingTime"].Text("");
  ShowGoodsIcon(ui, goods);
  ShowEntryHead(ui, goods);
  ShowUnitPrice(ui["cost"], goods.UnitPrice());
  for (const char* holder : {"effect", "effectStar"}) ui[holder].Host(nullptr);
  ui.Play("open");
}

void ShopItem::InitGiftPackData(const GiftPtr& pack) {
  const ServerGiftItemData& gift = *pack;
  const GiftPackTableData& row = *gift.tableData;
  const GiftItemStateEnum state = gift.state;
  const bool awaited = state == GIFT_STATE_WAITBUY || state == GIFT_STATE_WEEKWAIT;
  const bool finished = state == GIFT_STATE_SELLOUT || state == GIFT_STATE_DAYSWAIT ||
                        state == GIFT_STATE_FREESELLOUT || state == GIFT_STATE_NEWBIESELLOUT;
  const bool free = state == GIFT_STATE_FREE || state == GIFT_STATE_FREESELLOUT;

  ui.Page("tpye", "gift").Page("upperShelf", awaited ? "no" : "yes").Page("free", free ? 1 : 0);
  wait_.Stop();
  ui["upperShelf"].Text("");
  if (awaited) wait_.Restart(Life(), TellByClock(ui["upperShelf"], [pack] { return TimeToSale(*pack); }));
  ui["free/redDot"].Show(state == GIFT_STATE_FREE && !gift.sellOut());

  ui["item"].Clear();
  ui["circle"].Hide();
  ui["level"].Text("");
  ui["giftIcon"].Icon(UITool::GetItemIcon(row.icon));
  ShowEntryHead(ui, row.content, gift.numLimit(), row.tag, finished);
  ShowUnitPrice(ui["cost"], {row.currencytype, row.currencyprice});
  ShowEffectOrNone(ui["effect"], gift.sellOut() ? "" : row.effect);
  ShowEffectOrNone(ui["effectStar"], gift.sellOut() ? "" : row.topeffect);
  ui.Play("open");
}

void FashionShopItem::Init(const ServerShopItemData& goods, bool owned) const {
  enum CostPage { onePrice, twoPrices, noPrice };
  ShowEntryHead(ui, goods);
  const auto* skin = Table<HeroFashionDataSet>().GetHeroFashionMainData(goods.materialId());
  ui.Icon(goods.icon);
  ui.Page("cornerMarker", ValueOf(skin, &HeroFashionMainTableData::tagQuality));
  ui.Page("colorQuality", ValueOf(skin, &HeroFashionMainTableData::colorQuality));

  const OfferPrice first = goods.UnitPrice(0), second = goods.UnitPrice(1);
  ui.Page("cost", owned ? noPrice : second.currency != 0 ? twoPrices : onePrice);
  ShowUnitPrice(ui[second.currency != 0 ? "twoCost01" : "cost"], first);
  if (second.currency != 0) ShowUnitPrice(ui["twoCost02"], second);
}

void ShopPackageItem::Init(BoxShowItem content, bool byMail) const {
  ClientRewardListTool::GetShowOneItem(content, ui["itemIcon"].Clear());
  ui["itemName"].Text(LocalizedDataTool::GetDescriptById(ClientRewardListTool::ViewOf(content).GetName()));
  ui["num"].Text(content.showNum);
  ui.Page("type", byMail ? 1 : 0);
}

void ShowGoodsIcon(const Node& ui, const ServerShopItemData& goods) {
  const Node list = ui["item"].Clear();
  if (ValueOf(goods.goods(), &GoodsRawData::icontype) != CommonEnum::HeroPieceType) {
    ClientRewardListTool::GetShowOneItem({goods.materialId(), 0}, list);
  } else if (auto* icon = list.Add(IconBase::GetResource(CommonEnum::HeroPieceType)).Is<IconBase>()) {
    icon->Init(goods.materialId(), 0);  // also a box of pieces looks like pieces
  }
  ui["circle"].Show(goods.level >= 1);
  ui["level"].Text(goods.level >= 1 ? std::to_string(goods.level) : "");
}

}  // namespace vextor
