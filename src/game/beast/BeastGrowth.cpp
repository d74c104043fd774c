#include "game/beast/BeastGrowth.h"

#include "engine/Capped.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ServerBagData.h"
#include "game/beast/BeastEnums.h"
#include "game/common/CommonEnum.h"
#include "game/player/MirrorOverride.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/PropertyManageCtrl.h"
#include "game/unit/ServerHeroData.h"
#include "game/unit/UnitLook.h"

namespace vextor {
namespace {

const GodbeastExpData* LevelRow(int equipId, int64_t level) {
  constexpr int64_t levelsOfSlot = GodbeastDataSet::MAX_LEVEL;
  if (level < 0 || level >= levelsOfSlot) return nullptr;
  return Table<GodbeastDataSet>().GetGodbeastExpData(equipId * levelsOfSlot + level);
}

int LevelAt(const std::vector<int>& levels, size_t index) { return index < levels.size() ? levels[index] : 0; }

int64_t Held(int itemId) { return Mirror<ServerBagData>().GetItemCount(itemId); }

/// 0 for what costs nothing: the tables have no such recipe.
int TimesHeld(int itemId, int each) { return each > 0 ? CappedInt(std::max<int64_t>(Held(itemId) / each, 0)) : 0; }

bool CanBeFed(const GodBeastInfo& beast) {
  const int64_t food = Held(CommonEnum::GodBeastExpCurrency);
  const auto* level = Table<GodbeastDataSet>().GetGodbeastExpConfigData(beast.level);
  return level && food > 0 && beast.exp >= level->expNum - food;
}

bool CanBePaid(const GodbeastExpData& level) {
  return std::ranges::all_of(level.CollectNeedMaterial(),
                             [](const materialInfo& need) { return Held(need.id) >= need.num; });
}

}  // namespace

std::vector<BeastEntry> BeastRoster() {
  std::vector<BeastEntry> roster;
  for (const GodbeastTableData& row : Table<GodbeastDataSet>().godbeastList) {
    const GodBeastPtr owned = Mirror<ServerHeroData>().GetGodBeastById(row.id);
    if (row.whetherOpen == 1) roster.push_back({&row, owned ? owned->GetGUID() : 0});
  }
  std::ranges::stable_partition(roster, &BeastEntry::Owned);
  return roster;
}

BeastSlot BeastSlot::BodyOf(const GodBeast& beast) {
  const GodbeastTableData* row = beast.godBeastMain;
  const int level = beast.GetLevel();
  if (!row || row->godbeastEquip.empty()) return {.level = level};
  return {GBES_body, row->godbeastEquip.front(), level, level >= row->levelMax ? State::Max : State::Normal};
}

std::vector<BeastSlot> BeastSlot::PartsOf(const GodBeast& beast) {
  std::vector<BeastSlot> parts;
  const GodbeastTableData* row = beast.godBeastMain;
  for (int slot = GBES_Slot1; row && slot < std::ssize(row->godbeastEquip); ++slot) {
    const int level = LevelAt(beast.info.equip_levels, slot - 1);
    const State state = level >= row->levelMax ? State::Max : level >= beast.GetLevel() ? State::Limit : State::Normal;
    parts.push_back({slot, row->godbeastEquip[slot], level, state});
  }
  return parts;
}

std::string BeastSlot::Name() const {
  return Row() ? LocalizedDataTool::GetDescriptById(Row()->godbeastEquipName) : "";
}

BeastSlot::Step BeastSlot::NextStep() const {
  const GodbeastExpData *now = LevelRow(equipId, level), *next = LevelRow(equipId, level + int64_t{1});
  const std::vector<int> positions = Properties();
  int attribute = 0;
  if (slot == GBES_body) {
    for (const int position : positions)
      attribute = std::max(attribute, PropertyManageCtrl::GetHeroChangeValue(position, now, next));
  } else if (!positions.empty()) {
    attribute = AttributeAtPlace(positions.front());
  }
  return {attribute, PropertyManageCtrl::GetPropertyValue(attribute, now),
          PropertyManageCtrl::GetPropertyValue(attribute, next)};
}

std::vector<materialInfo> BeastSlot::Cost() const {
  const GodbeastExpData* row = LevelRow(equipId, level);
  return row ? row->CollectNeedMaterial() : std::vector<materialInfo>();
}

int64_t BeastExpNeeded(const GodBeast& beast) {
  return ValueOf(Table<GodbeastDataSet>().GetGodbeastExpConfigData(beast.GetLevel()), &GodbeastExpConfigData::expNum);
}

int64_t BeastExpMissing(const GodBeast& beast) {
  const int64_t needed = std::max<int64_t>(BeastExpNeeded(beast), 0);
  return needed - std::clamp<int64_t>(beast.info.exp, 0, needed);
}

int CoreLevel(const GodBeast& beast, size_t index) { return LevelAt(beast.info.core_levels, index); }

bool AnyCoreUnlocked(const GodBeast& beast) {
  const size_t cores = beast.godBeastMain ? beast.godBeastMain->godbeastCore.size() : 0;
  for (size_t index = 0; index < cores; ++index) {
    if (CoreLevel(beast, index) > 0) return true;
  }
  return false;
}

const GodbeastCoreTableData* CoreAt(const GodBeast& beast, int64_t index) {
  const int* id = beast.godBeastMain ? RowAt(beast.godBeastMain->godbeastCore, index) : nullptr;
  return id ? Table<GodbeastCoreDataSet>().GetGodbeastCoreData(*id) : nullptr;
}

bool GodBeastEquipLevelUp(int equipId, int beastId) {
  if (const auto can = OverriddenOnMirror<GodBeastEquipLevelUp>(equipId, beastId)) return *can;
  const GodBeastPtr beast = Mirror<ServerHeroData>().GetGodBeastById(beastId);
  if (!beast || !beast->godBeastMain) return false;
  const GodBeastInfo& info = beast->info;
  const std::vector<int>& slots = beast->godBeastMain->godbeastEquip;
  const size_t slot = std::ranges::find(slots, equipId) - slots.begin();
  if (slot == slots.size() || slot > info.equip_levels.size()) return false;

  const int level = slot == 0 ? *info.level : info.equip_levels[slot - 1];
  const GodbeastExpData* now = LevelRow(equipId, level);
  if (!now || !LevelRow(equipId, level + int64_t{1}) || Held(CommonEnum::GoldId) < now->goldNum) return false;
  return slot == 0 ? CanBeFed(info) : level != info.level && CanBePaid(*now);
}

Refusal WhyNoPartRises(const GodBeast& beast) {
  if (std::ranges::all_of(beast.info.equip_levels, [&](int level) { return level == beast.GetLevel(); }))
    return "GBAE_ALL_LEVEL_IS_GODBEASTLEVEL";
  const bool affordable = std::ranges::any_of(BeastSlot::PartsOf(beast), [&](const BeastSlot& part) {
    return GodBeastEquipLevelUp(part.equipId, beast.GetConfigId());
  });
  return affordable ? "" : "GBAE_NOT_ENOUGH_MATERIAL";
}

std::string NewsOfParts(const GodBeast& beast, const std::vector<int>& levelsBefore) {
  std::string risen;
  for (const BeastSlot& part : BeastSlot::PartsOf(beast)) {
    if (part.level > LevelAt(levelsBefore, part.slot - 1)) risen += (risen.empty() ? "" : ", ") + part.Name();
  }
  return risen.empty() ? "" : LocalizedDataTool::GetStringWithFormat("GODBEAST_PARTS_UPGRADE", risen);
}

std::string NewsOfBody(const GodBeast& beast, int levelBefore) {
  const bool risen = beast.GetLevel() > levelBefore;
  if (const int64_t missing = BeastExpMissing(beast); missing > 0 && (beast.info.exp > 0 || !risen))
    return LocalizedDataTool::GetStringWithFormat("GBAE_NOENOUGH_EXP", missing);
  if (!risen) return "";
  BeastSlot before = BeastSlot::BodyOf(beast);
  before.level = std::max(before.level, 1) - 1;
  const auto [attribute, was, is] = before.NextStep();
  return LocalizedDataTool::GetStringWithFormat("GODBEAST_CORE_UPGRADE", HeroNameById(beast.GetConfigId()),
                                                PropertyManageCtrl::GetPropertyName(attribute), was, is);
}

int TimesMaterialAllows(const GodbeastMaterialData& recipe) {
  return TimesHeld(recipe.compMaterial, recipe.compMaterialNum);
}

int TimesAffordable(const GodbeastMaterialData& recipe) {
  return std::min(TimesMaterialAllows(recipe), TimesHeld(CommonEnum::GoldId, recipe.payNum));
}

}  // namespace vextor
