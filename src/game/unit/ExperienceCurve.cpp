#include "game/unit/ExperienceCurve.h"

#include "framework/tables/ConstantDataTool.h"
#include "game/beast/BeastTables.h"
#include "game/hero/HeroEnums.h"
#include "game/hero/HeroTables.h"
#include "game/leader/LeaderTables.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

int ExperienceCurve::Needed(int level) const {
  switch (unit.heroType) {
    case HERO_TYPE_LEADER: return ValueOf(Table<LeaderMainDataSet>().GetLeaderExpData(level), &LeaderExpTableData::exp);
    case HERO_TYPE_GODBEAST:
      return ValueOf(Table<GodbeastDataSet>().GetGodbeastExpConfigData(level), &GodbeastExpConfigData::expNum);
    default: return ValueOf(Table<HeroDataSet>().GetHeroExpData(star, level), &HeroExpTableData::exp);
  }
}

std::optional<int> ExperienceCurve::Cap() const {
  if (unit.heroType == HERO_TYPE_LEADER) return ConstantDataTool::GetIntVal("max_player_level");
  if (unit.heroType == HERO_TYPE_GODBEAST) {
    const auto* beast = Table<GodbeastDataSet>().GetBattleGodbeastData(unit.id);
    return beast ? std::optional(beast->levelMax) : std::nullopt;
  }
  const std::vector<int> caps = ConstantDataTool::GetListInt("star_limit");
  const int* cap = RowAt(caps, int64_t{star} - 1);
  return cap ? std::optional(*cap) : std::nullopt;
}

int64_t ExperienceCurve::Gained(const expChange& change) const {
  constexpr int beyondAllTables = 1000;  // the levels are the server's, and may be any number
  uint64_t gained = static_cast<uint64_t>(*change.expnew) - static_cast<uint64_t>(*change.expold);
  for (int level = std::max(0, *change.lvold); level < std::min(*change.lvnew, beyondAllTables); ++level)
    gained += Needed(level);
  return static_cast<int64_t>(gained);
}

}  // namespace vextor
