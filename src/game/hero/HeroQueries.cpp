#include "game/hero/HeroQueries.h"

#include "game/bag/ItemSetMsgCtrl.h"
#include "game/hero/HeroAwakeTables.h"
#include "game/hero/HeroTables.h"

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

}  // namespace

void SortForList(std::vector<HeroPtr>& heroes) {
  std::ranges::stable_sort(heroes, std::greater(), [](const HeroPtr& hero) {
    const int quality =
        ValueOf(Table<HeroDataSet>().GetHeroData(hero->GetConfigId()), &HeroMainTableData::colorQuality);
    return std::tuple(hero->GetStar(), quality, hero->GetLevel(), hero->GetConfigId());
  });
}

std::array<EquipPtr, 7> CollectHeroEquip(const NormalHero& hero) {
  return {hero.GetArmor(1), hero.GetArmor(2), hero.GetArmor(3),    hero.GetArmor(4),
          hero.GetArmor(5), hero.GetArmor(6), hero.GetAccessory(1)};
}

std::vector<AwakeMaterial> CelloetHeroAwakeMaterialDataByAwakeTable(const HeroAwakeDataTable& awakening) {
  return MaterialsOf(awakening);
}

std::vector<AwakeMaterial> CelloetHeroAwakeMaterialDataByAwakeTable(const HeroAwakeContentDataTable& step) {
  return MaterialsOf(step);
}

}  // namespace vextor
