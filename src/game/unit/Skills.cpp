#include "game/unit/Skills.h"

#include "engine/Text.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/hero/HeroTables.h"

namespace vextor {
namespace {

using Unit = HeroMainTableData;

struct Slot {
  int Unit::*group, Unit::*type;
};
constexpr Slot slots[] = {{&Unit::Skill_1, &Unit::SkillType_1},
                          {&Unit::Skill_2, &Unit::SkillType_2},
                          {&Unit::Skill_3, &Unit::SkillType_3},
                          {&Unit::Skill_4, &Unit::SkillType_4}};

bool IsSlot(int slot) { return slot >= 0 && slot < std::ssize(slots); }

}  // namespace

SkillType GetSkillTypeById(int skillId) {
  const auto skill = GetISkillData(skillId);
  if (!skill) return SKILL_TYPE_ERROR;
  return skill->isPassiveSkill ? SKILL_TYPE_PASSIVE : SKILL_TYPE_AGGRESSIVE;
}

std::optional<ISkill> GetISkillData(int skillId) {
  if (const auto* active = Table<SkillDataSet>().GetSkillData(skillId)) return active->AsSkill();
  if (const auto* passive = Table<PassiveSkillDataSet>().GetSkillData(skillId)) return passive->AsSkill();
  return std::nullopt;
}

std::vector<std::optional<ISkill>> GetISkillListById(const std::vector<int>& skillIds) {
  std::vector<std::optional<ISkill>> skills;
  for (const int id : skillIds) skills.push_back(GetISkillData(id));
  return skills;
}

/// The text's id is written as the skill's without the last digit, then the level, then a 1.
std::string SkillTextOfLevel(const ISkill& skill, int level) {
  const auto id = ParseNumber<int>(Format("{0}{1}1", skill.id / 10, level));
  return id ? LocalizedDataTool::GetDescriptById(*id) : "";
}

std::string EnergyText(int64_t gainSp) { return (gainSp > 0 ? "+" : "") + std::to_string(std::abs(gainSp)); }

const SkillCatalogTableData* GetSkillCatalogTableDataById(int skillId) {
  return Table<SkillDataSet>().GetSkillCatalogTableData(GetSkillIdGroupById(skillId));
}

int GetSkillGroupIdByIndex(const Unit* unit, int slot) { return IsSlot(slot) ? ValueOf(unit, slots[slot].group) : 0; }
int GetSkillTypeByIndex(const Unit* unit, int slot) { return IsSlot(slot) ? ValueOf(unit, slots[slot].type) : 0; }

std::vector<int> CollectSkillGroupDataList(const Unit* unit) {
  std::vector<int> groups;
  for (const Slot& slot : slots) {
    if (const int group = ValueOf(unit, slot.group); group > 0) groups.push_back(group);
  }
  return groups;
}

std::vector<int> CollectSkillDataList(const Unit* unit) {
  std::vector<int> skills;
  for (const int group : CollectSkillGroupDataList(unit)) skills.push_back(GetSkillIdByGroupAndLevel(group, 1));
  return skills;
}

}  // namespace vextor
