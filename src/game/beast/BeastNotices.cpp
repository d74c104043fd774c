#include "game/beast/BeastNotices.h"

#include "framework/Client.h"
#include "framework/windows/NoticeNodes.h"
#include "game/beast/BeastGrowth.h"
#include "game/beast/BeastTables.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {

void AddBeastNotices(Client& client) {
  using enum NoticeEnum;
  client.Notice(LNewAllGodBeast, [](NoticeParam) { return Mirror<ServerHeroData>().HaveNewGodBeast(); });
  client.Notice(LDotGodBeastEquipLevel, [](NoticeParam slot) { return GodBeastEquipLevelUp(slot.first, slot.second); });

  client.NoticeNodes(TBDotGodBeastUpgrade,
                     [](NoticeParam) { return NodesOfOpen(Table<GodbeastDataSet>().godbeastList); });
  client.NoticeNodes(LDotGodBeastEquipLevel, [](NoticeParam beast) {
    return NodesOf(Table<GodbeastDataSet>().GetBattleGodbeastData(beast.first)->godbeastEquip, {}, beast.first);
  });
}

}  // namespace vextor
