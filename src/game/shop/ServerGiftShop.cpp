#include "game/shop/ServerGiftShop.h"

#include "framework/event/EventSystem.h"
#include "framework/network/Send.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/time/GameDay.h"
#include "game/shop/ShopTables.h"

namespace vextor {
namespace {

/// A weekday's sale runs from the daily refresh to the next.
bool OnSaleToday(const std::vector<int>& weekdays) {
  const std::chrono::hours refresh(ConstantDataTool::GetIntVal("system_refresh_time"));
  return std::ranges::count(weekdays, TimeDataTool::GetDayOfWeek(TimeDataTool::GetCurrentTime() - refresh)) > 0;
}

std::string WaitForWeekday(const std::vector<int>& weekdays) {
  using namespace std::chrono;
  constexpr int64_t week = 7;
  const int today = TimeDataTool::GetDayOfWeek(TimeDataTool::GetCurrentTime());
  int64_t daysLeft = week;
  for (const int64_t day : weekdays) daysLeft = std::min(daysLeft, ((day - today) % week + week) % week);
  if (daysLeft >= 1) return LocalizedDataTool::GetStringWithFormat("GIFTPACK_DAY", daysLeft);

  const DateTime refresh = TimeDataTool::GetRefreshTime();
  const int64_t hoursLeft = floor<hours>(refresh - floor<days>(refresh)).count() - TimeDataTool::GetHourTime();
  return hoursLeft < 1 ? LocalizedDataTool::GetString("GIFTPACK_SOON")
                       : LocalizedDataTool::GetStringWithFormat("GIFTPACK_HOUR_NEW", hoursLeft);
}

enum class Shelf { OnSale, Waiting, Finished, None };

Shelf ShelfOf(const GiftPtr& pack) {
  switch (pack->state) {
    case GIFT_STATE_LIMITTIMEBUY:
    case GIFT_STATE_NOTIMEBUY:
    case GIFT_STATE_WEEKSHOW:
    case GIFT_STATE_DAYSSHOW:
    case GIFT_STATE_FREE: return Shelf::OnSale;
    case GIFT_STATE_WAITBUY:
    case GIFT_STATE_WEEKWAIT: return Shelf::Waiting;
    case GIFT_STATE_SELLOUT:
    case GIFT_STATE_DAYSWAIT:
    case GIFT_STATE_FREESELLOUT:
    case GIFT_STATE_NEWBIESELLOUT: return Shelf::Finished;
    default: return Shelf::None;
  }
}

DateTime NextChangeOf(const std::vector<GiftPackData>& packs) {
  if (packs.empty()) return TimeDataTool::GetZeroTime();
  DateTime next = NextNewDay();
  for (const GiftPackData& pack : packs) {
    for (const std::string& moment : {*pack.displayTime, *pack.OnSellTime, *pack.OffSellTime}) {
      if (CountsDownTo(moment)) next = std::min(next, TimeDataTool::TransfromStr(moment));
    }
  }
  return next;
}

}  // namespace

ServerGiftItemData::ServerGiftItemData(const GiftPackData& pack)
    : data(pack), tableData(Table<GiftPackDataSet>().GetGiftPackData(pack.id)) {
  if (!tableData) return;
  const GiftPackTableData& row = *tableData;
  items = {{row.itemid1, row.itemnum1}, {row.itemid2, row.itemnum2}, {row.itemid3, row.itemnum3},
           {row.itemid4, row.itemnum4}, {row.itemid5, row.itemnum5}, {row.itemid6, row.itemnum6}};
  std::erase_if(items, [](const BoxShowItem& item) { return item.showItem == 0; });
  SetState();
}

GiftItemStateEnum ServerGiftItemData::StateNow() const {
  if (data.limitBuyType == LIMITBUY_CREATEROLE) return sellOut() ? GIFT_STATE_SELLOUT : GIFT_STATE_LIMITTIMEBUY;
  if (data.Price == 0) return sellOut() ? GIFT_STATE_FREESELLOUT : GIFT_STATE_FREE;
  if (!data.weekday.empty()) {
    if (sellOut()) return GIFT_STATE_SELLOUT;
    return OnSaleToday(data.weekday) ? GIFT_STATE_WEEKSHOW : GIFT_STATE_WEEKWAIT;
  }
  if (tableData->limitedays >= 1) return data.remaindays >= 1 && sellOut() ? GIFT_STATE_DAYSWAIT : GIFT_STATE_DAYSSHOW;
  if (CountsDownTo(data.displayTime)) return GIFT_STATE_NOSHOW;
  if (!data.OffSellTime->empty() && !CountsDownTo(data.OffSellTime)) return GIFT_STATE_SOLDOUT;
  if (CountsDownTo(data.OnSellTime) && !data.displayTime->empty()) return GIFT_STATE_WAITBUY;
  if (sellOut()) return GIFT_STATE_SELLOUT;
  return data.OnSellTime->empty() ? GIFT_STATE_NOTIMEBUY : GIFT_STATE_LIMITTIMEBUY;
}

const std::map<int, std::string> ServerGiftItemData::LIMIT_TIP{
    {LIMITBUY_NOLIMIT, ""},
    {LIMITBUY_ALWAYSLIMIT, "LIMIT_BUY_TYPE1"},
    {LIMITBUY_DAYLIMIT, "LIMIT_BUY_TYPE2"},
    {LIMITBUY_WEEKLIMIT, "LIMIT_BUY_TYPE3"},
    {LIMITBUY_MONTHLIMIT, "LIMIT_BUY_TYPE4"},
    {LIMITBUY_DAYSCDLIMIT, "LIMIT_BUY_TYPE5"},
    {LIMITBUY_CREATEROLE, "LIMIT_BUY_TYPE1"},
};

std::string ServerGiftItemData::numLimit() const {
  const auto tip = tableData ? LIMIT_TIP.find(tableData->limitbuytype) : LIMIT_TIP.end();
  if (tip == LIMIT_TIP.end()) return "";
  return LocalizedDataTool::GetStringWithFormat(tip->second, *data.limitBuyNum, *data.buyNum, tableData->limitedays);
}

std::string ServerGiftItemData::onsellTime() const {
  if (state == GIFT_STATE_DAYSWAIT) return "";
  return state == GIFT_STATE_WEEKWAIT ? WaitForWeekday(data.weekday) : TimeLeftTo(data.OnSellTime);
}

std::string ServerGiftItemData::remainingTimeDay() const {
  return data.OffSellTime->empty() ? "" : TimeDataTool::GetRemainTimeDay(TimeDataTool::TransfromStr(data.OffSellTime));
}

void ServerGiftShop::RequireData() const { Send(GameMessage_CGGiftShopInfo{}); }

void ServerGiftShop::SetInfo(const std::vector<GiftPackData>& packs) {
  info = packs;
  goodUntil = NextChangeOf(info);
  itemList.clear();
  for (const GiftPackData& record : info) {
    const auto pack = std::make_shared<ServerGiftItemData>(record);
    const bool hidden = pack->state == GIFT_STATE_SELLOUT && record.FinishHide == 1;
    if (ShelfOf(pack) != Shelf::None && !hidden) itemList.push_back(pack);
  }
  PostEvent(MessageDefine::OnGiftPackShop);
}

void ServerGiftShop::Rank() {
  std::erase_if(itemList, [](const GiftPtr& pack) { return ShelfOf(pack) == Shelf::None; });
  SortList(itemList);
  std::ranges::stable_sort(itemList, {}, ShelfOf);
}

void ServerGiftShop::SortList(std::vector<GiftPtr>& packs) {
  std::erase(packs, nullptr);
  std::ranges::stable_sort(packs, {},
                           [](const GiftPtr& pack) { return std::pair(*pack->data.Priority, *pack->data.id); });
}

bool ServerGiftShop::IsSoldOutRefreshList() const {
  return std::ranges::any_of(itemList, [](const GiftPtr& pack) {
    return pack->state == GIFT_STATE_LIMITTIMEBUY && !CountsDownTo(pack->data.OffSellTime);
  });
}

bool ServerGiftShop::IsGetFreeDayGift() const {
  const auto gift = std::ranges::find(itemList, GIFT_STATE_FREE, &ServerGiftItemData::state);
  return gift != itemList.end() && !(*gift)->sellOut();
}

void SendGiftPackShopBuy(int id, int sum) { Send(GameMessage_CGGiftPackShopBuy{.goodsid = id, .goodsnum = sum}); }

}  // namespace vextor
