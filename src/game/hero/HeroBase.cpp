#include "game/hero/HeroBase.h"

#include "game/hero/HeroTables.h"

namespace vextor {

std::array<int, 4> SkillGroupsOf(const HeroMainTableData* hero) {
  if (!hero) return {};
  return {hero->Skill_1, hero->Skill_2, hero->Skill_3, hero->Skill_4};
}

int HeroBase::GetNormalHeroGroupId() const { return heroMain ? heroMain->idgroup : 0; }

}  // namespace vextor
