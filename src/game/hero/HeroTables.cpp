#include "game/hero/HeroTables.h"

#include "engine/LogSystem.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/tables/TableLoader.h"
#include "game/hero/HeroEnums.h"

namespace vextor {
namespace {

const HeroCardTableData* CardOfPiece(const HeroDataSet& heroes, int pieceId) {
  const auto* piece = heroes.GetHeroPieceData(pieceId);
  return piece ? heroes.GetHeroCardData(piece->heroCardID) : nullptr;
}

}  // namespace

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

int HeroDataSet::GetLimitLevelByStar(int star) const {
  constexpr int noLimit = 99;
  const auto* row = GetHeroStarData(star);
  return row ? row->lvLimit : noLimit;
}

int HeroDataSet::GetHeroCardInitLvByPieceId(int pieceId) const {
  return ValueOf(CardOfPiece(*this, pieceId), &HeroCardTableData::bornStar);
}

std::string HeroDataSet::GetHeroNameLvByPieceId(int pieceId) const {
  const auto* card = CardOfPiece(*this, pieceId);
  const auto* hero = card ? GetHeroData(card->heroID) : nullptr;
  return hero ? LocalizedDataTool::GetDescriptById(hero->name) : "";
}

int HeroDataSet::GetProperValueById(int heroId, int place) const {
  const HeroStarTableData top = heroStarlist.empty() ? HeroStarTableData{} : heroStarlist.back();
  const int key = PropertyKey(heroId, top.id, top.lvLimit);
  const auto* row = GetHeroPropertyData(key);
  if (!row) {
    LogSystem::Error("HeroPropertyTableData is null id : {0}", key);
    return 0;
  }
  const int* value = RowAt(row->attrList, AttributeAtPlace(place));
  return value ? *value : 0;
}

void HeroDataSet::OnLoadFinished() {
  firstByGroup.EnterAll(heroMainlist, &HeroMainTableData::idgroup, Duplicates::FirstWins);
  firstCardByHero.EnterAll(heroCardlist, &HeroCardTableData::heroID, Duplicates::FirstWins);
}

template <>
constexpr LookUps lookUpsOf<HeroDataSet> =
    Offer<&HeroDataSet::GetHeroData, &HeroDataSet::GetHeroDataByGroupId, By<int>(&HeroDataSet::GetHeroPropertyData),
          By<int, int, int>(&HeroDataSet::GetHeroPropertyData), &HeroDataSet::GetHeroCardData,
          &HeroDataSet::GetHeroCardDataByHeroId, &HeroDataSet::GetHeroPieceData, &HeroDataSet::GetHeroStarData,
          &HeroDataSet::GetHeroExpTableData, &HeroDataSet::GetHeroExpData, &HeroDataSet::GetAllSummonedHeroId,
          &HeroDataSet::GetLimitLevelByStar, &HeroDataSet::GetHeroCardInitLvByPieceId,
          &HeroDataSet::GetHeroNameLvByPieceId, &HeroDataSet::GetProperValueById>;
template struct TableLoader<HeroDataSet>;

}  // namespace vextor
