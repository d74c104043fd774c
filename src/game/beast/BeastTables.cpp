#include "game/beast/BeastTables.h"

#include "framework/tables/LoadedTable.h"
#include "game/hero/HeroTables.h"

namespace vextor {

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

template struct TableLoader<GodbeastDataSet>;
template struct TableLoader<GodbeastCoreDataSet>;

}  // namespace vextor
