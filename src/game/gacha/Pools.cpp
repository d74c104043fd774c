#include "game/gacha/Pools.h"

#include "game/bag/ServerBagData.h"
#include "game/gacha/GachaEnums.h"
#include "game/gacha/GachaTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"

namespace vextor {
namespace {

bool InItsTime(const GachaPoolManager& pool) {
  const DateTime now = TimeDataTool::GetCurrentTime();
  return (pool.starttime.empty() || TimeDataTool::TransfromStr(pool.starttime) <= now) &&
         (pool.endtime.empty() || now <= TimeDataTool::TransfromStr(pool.endtime));
}

bool OnItsWeekday(const GachaPoolManager& pool) {
  const int today = TimeDataTool::GetDayOfWeek(TimeDataTool::GetCurrentTime());
  return pool.weekopen.empty() || std::ranges::count(pool.weekopen, today) > 0;
}

/// One of the items that it names will do.
bool HoldsItsKey(const GachaPoolManager& pool) {
  const auto holds = [](int item) { return item != 0 && Mirror<ServerBagData>().HasItem(item); };
  return (pool.openitem1 == 0 && pool.openitem2 == 0) || holds(pool.openitem1) || holds(pool.openitem2);
}

}  // namespace

bool CheckGachaEnable(const GachaPoolManager& pool) {
  const bool timed = pool.gachatype == GACHATYPE_TIMELIMIT || pool.gachatype == GACHATYPE_TIMELIMITANDITEM;
  const bool locked = pool.gachatype == GACHATYPE_ITEM || pool.gachatype == GACHATYPE_TIMELIMITANDITEM;
  return (!timed || (InItsTime(pool) && OnItsWeekday(pool))) && (!locked || HoldsItsKey(pool));
}

bool DrawPrice::Affordable() const {
  const ServerBagData& bag = Mirror<ServerBagData>();
  const int64_t held = bag.GetItemCount(item);
  return held >= count || bag.GetItemCount(otherItem) >= count - std::max<int64_t>(held, 0);
}

DrawPrice PriceOfDraw(const GachaPoolManager& pool, GachaOpt option) {
  if (option == GACHAOPT_MULTI) return {pool.repeatedlycostid, pool.Repeatedlycostid2, pool.Repeatedlycostnum};
  return {pool.oncecostid, pool.Oncecostid2, pool.oncecostnum};
}

bool GachaIsEnough(int poolId) {
  const GachaPoolManager* pool = Table<GachaDataSet>().GetPool(poolId);
  return pool && CheckGachaEnable(*pool) &&
         (PriceOfDraw(*pool, GACHAOPT_SINGLE).Affordable() || PriceOfDraw(*pool, GACHAOPT_MULTI).Affordable());
}

bool GachaNewActivityOpen(int poolId) {
  const GachaPoolManager* pool = Table<GachaDataSet>().GetPool(poolId);
  return pool && !pool->starttime.empty() && InItsTime(*pool) && HoldsItsKey(*pool) &&
         Mirror<UserClientData>().GetGachaNewActivityPool(poolId) < TimeDataTool::TransfromStr(pool->starttime);
}

}  // namespace vextor
