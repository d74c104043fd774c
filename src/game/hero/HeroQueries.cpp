#include "game/hero/HeroQueries.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/hero/HeroAwakeTables.h"
#include "game/hero/HeroTables.h"
#include "game/hero/PropertyManageCtrl.h"

namespace vextor {
namespace {

std::vector<AwakeMaterial> MaterialsOf(const auto& row) {
  const materialInfo columns[] = {{row.awakematerial_1, row.awakematerialnum_1},
                                  {row.awakematerial_2, row.awakematerialnum_2},
                                  {row.awakematerial_3, row.awakematerialnum_3},
                                  {row.awakematerial_4, row.awakematerialnum_4}};
  Keyed<AwakeMaterial, &AwakeMaterial::id> materials;
  for (const auto& [id, num] : columns) {
    if (id > 0) materials.Set({id, ItemSetMsgCtrl::GetItemNumById(id), num});
  }
  return materials.All();
}

template <class Ptr>
void SortBestFirst(std::vector<Ptr>& heroes) {
  // Each hero is asked once, for a script may have replaced any of these functions.
  using Ranked = std::pair<std::array<int, 4>, Ptr>;
  std::vector<Ranked> ranked;
  for (Ptr& hero : heroes) {
    const int id = hero->GetConfigId();
    const int quality = ValueOf(Table<HeroDataSet>().GetHeroData(id), &HeroMainTableData::colorQuality);
    ranked.push_back({{hero->GetStar(), quality, hero->GetLevel(), id}, std::move(hero)});
  }
  std::ranges::stable_sort(ranked, std::greater(), &Ranked::first);
  std::ranges::transform(ranked, heroes.begin(), &Ranked::second);
}

}  // namespace

std::string HeroNameById(int heroId) {
  const auto* row = Table<HeroDataSet>().GetHeroData(heroId);
  return row ? LocalizedDataTool::GetDescriptById(row->name) : "";
}

void SortForList(std::vector<HeroPtr>& heroes) { SortBestFirst(heroes); }
void SortForList(std::vector<LeaderPtr>& leaders) { SortBestFirst(leaders); }

std::array<EquipPtr, 7> CollectHeroEquip(const NormalHero& hero) {
  return {hero.GetArmor(1), hero.GetArmor(2), hero.GetArmor(3),    hero.GetArmor(4),
          hero.GetArmor(5), hero.GetArmor(6), hero.GetAccessory(1)};
}

int GetHeroPropertyLV(int heroId, int position) {
  const auto& heroes = Table<HeroDataSet>();
  const int attribute = PropertyManageCtrl::IdAt(position), best = heroes.GetProperValueById(heroId, position);
  for (const HeroPropertyClassTableData& row : heroes.heroPropertyClasslist) {
    if (row.propertyType == attribute && row.lowerLimit <= best && best <= row.upperLimit) return row.grade;
  }
  return -1;
}

std::vector<LearntSkill> LearntSkills(const NormalHero& hero) {
  std::vector<LearntSkill> skills;
  for (int slot = 0; slot < std::ssize(hero.info.skill_levels); ++slot) {
    if (const int id = hero.GetSkillIdByIndex(slot); id > 0) skills.push_back({id, hero.info.skill_levels[slot]});
  }
  return skills;
}

std::vector<AwakeMaterial> CelloetHeroAwakeMaterialDataByAwakeTable(const HeroAwakeDataTable& awakening) {
  return MaterialsOf(awakening);
}

std::vector<AwakeMaterial> CelloetHeroAwakeMaterialDataByAwakeTable(const HeroAwakeContentDataTable& step) {
  return MaterialsOf(step);
}

}  // namespace vextor
