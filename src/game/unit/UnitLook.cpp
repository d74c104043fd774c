/*
 * Reduces a unit, a table row or an enemy record to the few values that a head or card draws, and
 * works out carried-over health. The form for a held unit passes its row, level, star and skin to
 * the table form, so both follow one set of rules. The enemy form leaves atCap false.
 */
#include "game/unit/UnitLook.h"

#include "framework/tables/ConstantTables.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroRecords.h"
#include "game/hero/HeroTables.h"
#include "game/story/LevelTables.h"
#include "game/unit/HeroBase.h"

namespace vextor {

UnitLook UnitLook::Of(const HeroBase& unit) {
  return unit.heroMain ? Of(*unit.heroMain, unit.GetLevel(), unit.GetStar(), unit.GetFashionId()) : UnitLook{};
}

UnitLook UnitLook::Of(const HeroMainTableData& row, int level, int star, int fashionId) {
  const auto* skin = fashionId != 0 ? Table<HeroFashionDataSet>().GetHeroFashionMainData(fashionId) : nullptr;
  // A skin without an icon falls back to the row's. If the limit for the star is 60, level 59
  // gives atCap false and level 60 gives true.
  return {.picture = skin && !skin->icon.empty() ? skin->icon : row.Icon,
          .quality = row.colorQuality,
          .star = star,
          .level = level,
          .awake = row.beforechange > 0,
          .atCap = level >= Table<ConstantDataSet>().GetConststar_limit(star)};
}

UnitLook UnitLook::Of(const HeroMainTableData& row, const EnemyPropertyData& enemy) {
  return {.picture = row.Icon,
          .quality = row.colorQuality,
          .star = enemy.star,
          .level = enemy.level,
          .awake = row.beforechange != 0};
}

std::string HeroNameById(int heroId) {
  const auto* row = Table<HeroDataSet>().GetHeroData(heroId);
  return row ? LocalizedDataTool::GetDescriptById(row->name) : "";
}

// Base 900 and equipment 100 make a maximum of 1000: a kept 0 then means 1000 left, 250 means 250,
// and -1 means 0 and fallen.
CarriedHealth CarriedHealth::Of(const HeroAttr& attr, HealthIn mode) {
  return Of(mode == HealthIn::Expedition ? *attr.InitHp : *attr.InitHp_SecretArea,
            int64_t{*attr.MaxHp->baseVal} + *attr.MaxHp->equipVal);
}

}  // namespace vextor
