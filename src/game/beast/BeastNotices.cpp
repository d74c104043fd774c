#include "game/beast/BeastNotices.h"

#include "framework/Client.h"
#include "framework/windows/NoticeNodes.h"
#include "game/bag/ServerBagData.h"
#include "game/beast/BeastTables.h"
#include "game/common/CommonEnum.h"
#include "game/hero/ServerHeroData.h"
#include "game/player/MirrorOverride.h"

namespace vextor {
namespace {

int64_t Held(int itemId) { return Mirror<ServerBagData>().GetItemCount(itemId); }

bool CanBeFed(const GodBeastInfo& beast) {
  const int64_t food = Held(CommonEnum::GodBeastExpCurrency);
  const auto* level = Table<GodbeastDataSet>().GetGodbeastExpConfigData(beast.level);
  return level && food > 0 && beast.exp >= level->expNum - food;
}

bool HasMaterials(const GodbeastExpData* level) {
  // The gold that counts is that of the level to be reached.
  return level && std::ranges::all_of(level->CollectNeedMaterial(), [](const materialInfo& need) {
           return need.id == CommonEnum::GoldId || Held(need.id) >= need.num;
         });
}

}  // namespace

bool GodBeastEquipLevelUp(int equipId, int beastId) {
  if (const auto can = OverriddenOnMirror<GodBeastEquipLevelUp>(equipId, beastId)) return *can;
  const GodBeastPtr beast = Mirror<ServerHeroData>().GetGodBeastById(beastId);
  if (!beast || !beast->godBeastMain) return false;
  const GodBeastInfo& info = beast->info;
  const std::vector<int>& slots = beast->godBeastMain->godbeastEquip;
  const size_t slot = std::ranges::find(slots, equipId) - slots.begin();
  if (slot == slots.size() || slot > info.equip_levels.size()) return false;

  const auto& table = Table<GodbeastDataSet>();
  const int level = slot == 0 ? *info.level : info.equip_levels[slot - 1];
  if (level == std::numeric_limits<int>::max()) return false;
  const auto* next = table.GetGodbeastExpData(equipId, level + 1);
  if (!next || Held(CommonEnum::GoldId) < next->goldNum) return false;
  return slot == 0 ? CanBeFed(info) : level != info.level && HasMaterials(table.GetGodbeastExpData(equipId, level));
}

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
