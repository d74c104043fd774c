#include "game/hero/HeroArchiveTables.h"

#include "framework/LocalizationPath.h"
#include "framework/tables/LoadedTable.h"
#include "framework/tables/TextTables.h"

namespace vextor {

std::string HeroAchivesDataSet::GetHeroAchivesCVTex(int id) const {
  const auto* row = GetHeroAchivesCVData(id);
  if (!row) return {};
  const auto& texts = Table<DescriptionDataSet>();
  switch (LocalizationPath::GetLocationType()) {
    case LocationType::China_CN: return texts.GetDescription(row->China_CN);
    case LocationType::China_TW: return texts.GetDescription(row->China_TW);
    case LocationType::Korea: return texts.GetDescription(row->Korea);
    default: return {};
  }
}

template struct TableLoader<HeroAchivesDataSet>;
template struct TableLoader<StrategyDataSet>;

}  // namespace vextor
