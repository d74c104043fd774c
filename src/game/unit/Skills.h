// Which skills a unit has, and what they are. A skill's id is its group * 100 + its level.
#pragma once

#include "game/battle/SkillTables.h"

namespace vextor {

struct HeroMainTableData;

enum SkillType { SKILL_TYPE_AGGRESSIVE, SKILL_TYPE_PASSIVE, SKILL_TYPE_ERROR };

inline constexpr int skillIdsInGroup = 100;

/// 0 when there is no such group.
constexpr int GetSkillIdByGroupAndLevel(int group, int level) {
  return group < 1 ? 0 : CombinedKey({{group, skillIdsInGroup}, {level}});
}
constexpr int GetSkillIdGroupById(int skillId) { return skillId / skillIdsInGroup; }

// An id that both tables have is the active skill.
SkillType GetSkillTypeById(int skillId);
std::optional<ISkill> GetISkillData(int skillId);
std::vector<std::optional<ISkill>> GetISkillListById(const std::vector<int>& skillIds);  ///< one for each id

/// What that level adds to the skill; empty where the texts do not say.
std::string SkillTextOfLevel(const ISkill& skill, int level);

/// What using it does to the team's energy, as players read it: a gain with a "+", a cost without a sign.
std::string EnergyText(int64_t gainSp);

/// Of the skill's group; null when there is none.
const SkillCatalogTableData* GetSkillCatalogTableDataById(int skillId);

// The slots 0 to 3 of a unit's row. Any other slot, and any slot without a row, answers 0.
int GetSkillGroupIdByIndex(const HeroMainTableData* unit, int slot);
int GetSkillTypeByIndex(const HeroMainTableData* unit, int slot);  ///< a NormalHeroSkillType

// Of the slots that are filled.
std::vector<int> CollectSkillGroupDataList(const HeroMainTableData* unit);
std::vector<int> CollectSkillDataList(const HeroMainTableData* unit);  ///< the skills at level 1

}  // namespace vextor
