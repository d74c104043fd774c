#include "game/beast/GodBeast.h"

#include "game/beast/BeastTables.h"
#include "game/hero/HeroTables.h"

namespace vextor {

GodBeast::GodBeast(const GodBeastInfo& record)
    : godBeastMain(Table<GodbeastDataSet>().GetBattleGodbeastData(record.config_id)) {
  info = record;
  heroMain = Table<HeroDataSet>().GetHeroData(record.config_id);
}

std::vector<int> GodBeast::GetSkillIdList() const {
  std::vector<int> skills;
  for (const int group : SkillGroupsOf(heroMain)) {
    if (group > 0) skills.push_back(GetSkillIdByGroupAndLevel(group, 1));
  }
  return skills;
}

}  // namespace vextor
