#include "game/gacha/GachaNotices.h"

#include "framework/Client.h"
#include "framework/windows/NoticeNodes.h"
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
  const auto holds = [](int item) { return item != 0 && Mirror().bagData->HasItem(item); };
  return (pool.openitem1 == 0 && pool.openitem2 == 0) || holds(pool.openitem1) || holds(pool.openitem2);
}

bool GachaIsEnough(const GachaPoolManager& pool) {
  const auto held = [](int item) { return Mirror().bagData->GetItemCount(item); };
  return CheckGachaEnable(pool) &&
         (held(pool.oncecostid) + held(pool.Oncecostid2) >= pool.oncecostnum ||
          held(pool.repeatedlycostid) + held(pool.Repeatedlycostid2) >= pool.Repeatedlycostnum);
}

bool GachaNewActivityOpen(const GachaPoolManager& pool) {
  return !pool.starttime.empty() && InItsTime(pool) && HoldsItsKey(pool) &&
         Mirror().userClientData->GetGachaNewActivityPool(pool.id) < TimeDataTool::TransfromStr(pool.starttime);
}

}  // namespace

bool CheckGachaEnable(const GachaPoolManager& pool) {
  const bool timed = pool.gachatype == GACHATYPE_TIMELIMIT || pool.gachatype == GACHATYPE_TIMELIMITANDITEM;
  const bool locked = pool.gachatype == GACHATYPE_ITEM || pool.gachatype == GACHATYPE_TIMELIMITANDITEM;
  return (!timed || (InItsTime(pool) && OnItsWeekday(pool))) && (!locked || HoldsItsKey(pool));
}

void AddGachaNotices(Client& client) {
  using enum NoticeEnum;
  const auto onEveryPool = [&](NoticeEnum kind, bool (*due)(const GachaPoolManager&)) {
    client.NoticeNodes(
        kind, [](NoticeParam) { return NodesOf(Table<GachaDataSet>().GachaPoolManagerList, &GachaPoolManager::id); });
    client.Notice(kind, [due](NoticeParam node) {
      const GachaPoolManager* pool = Table<GachaDataSet>().GetPool(node.first);
      return pool && due(*pool);
    });
  };
  onEveryPool(LDotGacha, GachaIsEnough);
  onEveryPool(LNewGachaPool, GachaNewActivityOpen);
}

}  // namespace vextor
