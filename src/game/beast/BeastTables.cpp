#include "game/beast/BeastTables.h"

#include "framework/tables/TableLoader.h"
#include "game/common/CommonEnum.h"
#include "game/hero/HeroTables.h"

namespace vextor {

std::vector<materialInfo> GodbeastExpData::CollectNeedMaterial() const {
  std::vector<materialInfo> needs{{upMaterial_1, upMaterialNum_1},
                                  {upMaterial_2, upMaterialNum_2},
                                  {upMaterial_3, upMaterialNum_3},
                                  {upMaterial_4, upMaterialNum_4}};
  std::erase_if(needs, [](const materialInfo& need) { return need.id == 0; });
  if (goldNum != 0) needs.push_back({CommonEnum::GoldId, goldNum});
  return needs;
}

IItem GodbeastCardData::AsItem() const {
  const auto* unit = Table<HeroDataSet>().GetHeroData(godbeastID);
  return {.itemId = id,
          .icon = unit ? std::string_view(unit->Icon) : "",
          .name = -1,
          .des = des,
          .quality = colorQuality,
          .stackNum = -1,
          .maxValue = -1,
          .heroId = -1};
}

void GodbeastDataSet::OnLoadFinished() {
  for (const auto& row : GodbeastExpList) bySlotAndLevel.Enter(EquipExpIndex(row.equipID, row.Level), row);
}

template <>
constexpr LookUps lookUpsOf<GodbeastDataSet> =
    Offer<&GodbeastDataSet::GetBattleGodbeastData, &GodbeastDataSet::GetGodbeastEquipmentData,
          &GodbeastDataSet::GetGodbeastMaterialData, &GodbeastDataSet::GetGodbeastCardData,
          By<int64_t>(&GodbeastDataSet::GetGodbeastExpData), By<int, int>(&GodbeastDataSet::GetGodbeastExpData),
          &GodbeastDataSet::GetGodbeastExpConfigData>;
template struct TableLoader<GodbeastDataSet>;

template <>
constexpr LookUps lookUpsOf<GodbeastCoreDataSet> = Offer<&GodbeastCoreDataSet::GetGodbeastCoreData>;
template struct TableLoader<GodbeastCoreDataSet>;

}  // namespace vextor
