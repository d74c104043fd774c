#include "game/hero/HeroQueries.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/hero/HeroAwakeTables.h"
#include "game/hero/HeroTables.h"
#include "game/unit/PropertyManageCtrl.h"

namespace vextor {
std::array<EquipPtr, 7> CollectHeroEquip(const NormalHero& hero) {
  return {hero.GetArmor(1), hero.GetArmor(2), hero.GetArmor(3),    hero.GetArmor(4),
          hero.GetArmor(5), hero.GetArmor(6), hero.GetAccessory(1)};
}

int GetHeroPropertyLV(int heroId, int position) {
  const auto& heroes = Table<HeroDataSet>();
  const int attribute = AttributeAtPlace(position), best = heroes.GetProperValueById(heroId, position);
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

std::vector<AwakeMaterial> CelloetHeroAwakeMaterialDataByAwakeTable(const HeroAwakeContentDataTable& step) {
  const materialInfo columns[] = {{step.awakematerial_1, step.awakematerialnum_1},
                                  {step.awakematerial_2, step.awakematerialnum_2},
                                  {step.awakematerial_3, step.awakematerialnum_3},
                                  {step.awakematerial_4, step.awakematerialnum_4}};
  Keyed<AwakeMaterial, &AwakeMaterial::id> materials;
  for (const auto& [id, num] : columns) {
    if (id > 0) materials.Set({id, ItemSetMsgCtrl::GetItemNumById(id), num});
  }
  return materials.All();
}

}  // namespace vextor
