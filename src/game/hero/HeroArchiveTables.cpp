#include "game/hero/HeroArchiveTables.h"

#include "framework/LocalizationPath.h"
#include "framework/tables/TableLoader.h"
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

void HeroAchivesDataSet::OnLoadFinished() {
  missionsByHero.EnterAll(HeroAchivesMissionList, &HeroAchivesMissionTableData::heroid);
  for (const auto* row : GetHeroMissionTime()) timedByGroup.Enter(row->groupid, *row, Duplicates::FirstWins);
}

template <>
constexpr LookUps lookUpsOf<HeroAchivesDataSet> =
    Offer<&HeroAchivesDataSet::GetHeroAchivesData, &HeroAchivesDataSet::GetHeroAchivesDisplayData,
          &HeroAchivesDataSet::GetHeroAchivesCVData, &HeroAchivesDataSet::GetHeroAchivesCVTex,
          &HeroAchivesDataSet::GetHeroMission, &HeroAchivesDataSet::GetMissionByGroup,
          &HeroAchivesDataSet::GetHeroMissionTime>;
template struct TableLoader<HeroAchivesDataSet>;

template <>
constexpr LookUps lookUpsOf<StrategyDataSet> =
    Offer<&StrategyDataSet::GetHeroStrategyData, &StrategyDataSet::GetRecBattleData>;
template struct TableLoader<StrategyDataSet>;

}  // namespace vextor
