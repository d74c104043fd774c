#include "game/unlock/Unlocks.h"

#include <set>

#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/story/ServerSceneData.h"
#include "game/unlock/UnlockTables.h"

namespace vextor {
namespace {

/// `seen` ends the walk where rows name each other.
bool IsOpen(const EntranceUnlockTableData* row, std::set<int>& seen) {
  if (!row || !seen.insert(row->id).second || !HasReached(row->unlocklv, row->unlocklevel)) return false;
  return row->unlockfunction.empty() || std::ranges::any_of(row->unlockfunction, [&](int id) {
           return IsOpen(Table<EntranceUnlockDataSet>().GetEntranceUnlockData(id), seen);
         });
}

}  // namespace

void ServerEntranceOpen::InitEntranceData(std::vector<int> ids, std::vector<int> switches) {
  ids_ = std::move(ids);
  switches_ = std::move(switches);
}

bool ServerEntranceOpen::Closed(int id) const {
  const size_t place = std::ranges::find(ids_, id) - ids_.begin();
  return place < std::min(ids_.size(), switches_.size()) && switches_[place] == 1;
}

bool HasReached(int playerLevel, int battleLevel) {
  return Mirror<ServerPlayerData>().level() >= playerLevel &&
         (battleLevel == 0 || Mirror<ServerSceneData>().LevelIsFinish(battleLevel));
}

Refusal WhyLocked(const EntranceUnlockTableData* row) {
  std::set<int> seen;
  if (IsOpen(row, seen)) return {};
  return row ? Refusal::Because(row->prompt_des) : Refusal::Silently();
}

Refusal WhyLocked(WindowPage page) { return WhyLocked(Table<EntranceUnlockDataSet>().GetEntranceUnlockData(page)); }

Refusal WhyLocked(EnforceWindowPage popup) {
  return WhyLocked(Table<EntranceUnlockDataSet>().GetEntranceUnlockData(popup));
}

Refusal WhyEntranceLocked(int id) {
  const ServerEntranceOpen& server = Mirror<ServerEntranceOpen>();
  const auto& table = Table<EntranceUnlockDataSet>();
  if (server.Known()) return server.Closed(id) ? "SYSTEM_COMING_SOON" : "";
  const auto* announced = table.GetEntranceOpenData(id);
  if (announced && announced->isopen == 1) return "SYSTEM_COMING_SOON";
  return WhyLocked(table.GetEntranceUnlockData(id));
}

}  // namespace vextor
