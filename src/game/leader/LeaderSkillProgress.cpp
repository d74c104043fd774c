#include "game/leader/LeaderSkillProgress.h"

#include "game/battle/SkillTables.h"
#include "game/leader/LeaderTables.h"

namespace vextor {
namespace {

/// 0 for a talent that is not lit.
int LevelOfTalent(const std::vector<int>& talents, int group) {
  constexpr int idsInGroup = 100;
  const auto entry = std::ranges::find(talents, group, [](int talent) { return talent / idsInGroup; });
  return entry == talents.end() ? 0 : *entry % idsInGroup;
}

bool Strengthens(int group) {
  return ValueOf(Table<LeaderMainDataSet>().GetLeaderFabaoTableById(group), &LeaderFabaoTalent::isstrength) == 1;
}

Refusal WhyLocked(const LeaderSkillUnlock& unlock, const std::vector<int>& talents, int playerLevel) {
  const int level = unlock.unlocklevel, group = unlock.unlocktalentgroupid;
  const bool hasTalent = group < 1 || LevelOfTalent(talents, group) >= 1;
  if (hasTalent && playerLevel >= level) return {};
  if (group < 1) return {"LEADER_SKLII_LOCK_F", level};

  const TalentTableData* talent = Table<TalentDataSet>().GetAllSkillTalentById(group);
  if (!talent) return Refusal::Silently();
  const std::string name = LocalizedDataTool::GetDescriptById(talent->talentname_des);
  if (level < 1) return {"LEADER_SKLII_LOCK_S", name};

  // Both gaps of this text are written "{0}".
  std::string text = LocalizedDataTool::GetString("LEADER_SKLII_LOCK_T");
  constexpr std::string_view gap = "{0}";
  if (const size_t first = text.find(gap); first != text.npos) text.replace(first, gap.size(), std::to_string(level));
  return Format(text, name);
}

}  // namespace

LeaderSkillProgress LeaderSkillProgress::Of(int skillId, const std::vector<int>& talents, int playerLevel) {
  const LeaderSkillUnlock* unlock = Table<LeaderMainDataSet>().GetLeaderSkillUnlockBySkillId(skillId);
  if (!unlock) return {};

  // A strengthening talent counts a level more than it has, on the lines too.
  const std::vector<int>& groups = unlock->enhancedtalent;
  const int extra = static_cast<int>(std::ranges::count_if(groups, Strengthens));
  int level = extra;
  for (const int group : groups) level += LevelOfTalent(talents, group);

  LeaderSkillProgress progress{.lock = WhyLocked(*unlock, talents, playerLevel)};
  const auto rows = Table<TalentDataSet>().GetAllSkillTalentGroupByGropList(
      groups.empty() ? std::vector{unlock->unlocktalentgroupid} : groups);
  for (int index = 1; index < std::ssize(rows); ++index) {
    const int number = index + extra;
    if (rows[index]->level != 0) progress.lines.push_back({rows[index], number, level >= number});
  }
  if (!progress.lines.empty()) progress.level = std::max(level, 1);
  return progress;
}

}  // namespace vextor
