#include "game/hero/HeroTables.h"

#include "framework/tables/LoadedTable.h"
#include "game/hero/HeroEnums.h"

namespace vextor {

void HeroPropertyTableData::Complete() {
  if (attrList.empty()) attrList = {0, HP, ATK, SPEED, DEF, CRIRATE, criDamage, exceptionRate, exceptionResist};
}

IItem HeroCardTableData::AsItem() const {
  const auto* hero = Table<HeroDataSet>().GetHeroData(heroID);
  if (!hero) return {.itemId = id, .heroId = heroID};
  return {.itemId = id, .icon = hero->Icon, .name = hero->name, .quality = hero->colorQuality, .heroId = heroID};
}

std::vector<int> HeroDataSet::GetAllSummonedHeroId() const {
  std::vector<int> ids;
  for (const auto& unit : heroMainlist) {
    if (unit.heroType == HERO_TYPE_SUMMONED || unit.issummoned > 0) ids.push_back(unit.id);
  }
  return ids;
}

void HeroDataSet::OnLoadFinished() {
  firstByGroup.EnterAll(heroMainlist, &HeroMainTableData::idgroup, Duplicates::FirstWins);
  firstCardByHero.EnterAll(heroCardlist, &HeroCardTableData::heroID, Duplicates::FirstWins);
}

template struct TableLoader<HeroDataSet>;

}  // namespace vextor
