#include "game/leader/LeaderSkillProgress.h"

#include <ranges>

#include "framework/tables/LocalizedDataTool.h"
#include "game/battle/SkillTables.h"
#include "game/leader/LeaderTables.h"

namespace vextor {
namespace {

/// Nothing when the leader has no talent of that group.
std::optional<int> LearntTalentLevel(const std::vector<int>& talents, int group) {
  constexpr int idsInGroup = 100;
  const auto learnt = std::ranges::find(talents, group, [](int talent) { return talent / idsInGroup; });
  return learnt == talents.end() ? std::nullopt : std::optional(*learnt % idsInGroup);
}

std::optional<std::string> SkillLockText(const LeaderSkillUnlock& unlock, const std::vector<int>& talents,
                                         int playerLevel) {
  const int level = unlock.unlocklevel, group = unlock.unlocktalentgroupid;
  const bool hasTalent = group < 1 || LearntTalentLevel(talents, group).value_or(0) >= 1;
  if (hasTalent && playerLevel >= level) return {};
  if (group < 1) return LocalizedDataTool::GetStringWithFormat("LEADER_SKLII_LOCK_F", level);

  const TalentTableData* talent = Table<TalentDataSet>().GetAllSkillTalentById(group);
  if (!talent) return "";
  const std::string name = LocalizedDataTool::GetDescriptById(talent->talentname_des);
  if (level < 1) return LocalizedDataTool::GetStringWithFormat("LEADER_SKLII_LOCK_S", name);

  // Both gaps of this text are written "{0}".
  std::string text = LocalizedDataTool::GetString("LEADER_SKLII_LOCK_T");
  constexpr std::string_view gap = "{0}";
  if (const size_t first = text.find(gap); first != text.npos) text.replace(first, gap.size(), std::to_string(level));
  return Format(text, name);
}

}  // namespace

LeaderSkillProgress LeaderSkillProgress::Of(int skillId, const std::vector<int>& talents, int playerLevel) {
  const auto& leaders = Table<LeaderMainDataSet>();
  const LeaderSkillUnlock* unlock = leaders.GetLeaderSkillUnlockBySkillId(skillId);
  if (!unlock) return {};

  // A group that is not learnt cancels those before it; a strengthening one counts a level more, on the lines too.
  int level = 0, strengthening = 0;
  for (const int group : unlock->enhancedtalent) {
    const auto learnt = LearntTalentLevel(talents, group);
    const bool strengthens =
        learnt && ValueOf(leaders.GetLeaderFabaoTableById(group), &LeaderFabaoTalent::isstrength) == 1;
    level = learnt ? level + *learnt + strengthens : 0;
    strengthening += strengthens;
  }

  LeaderSkillProgress progress{.lock = SkillLockText(*unlock, talents, playerLevel)};
  const auto rows = Table<TalentDataSet>().GetAllSkillTalentGroupByGropList(
      unlock->enhancedtalent.empty() ? std::vector{unlock->unlocktalentgroupid} : unlock->enhancedtalent);
  for (int index = 1; index < std::ssize(rows); ++index) {
    const int number = index + strengthening;
    if (rows[index]->level != 0) progress.lines.push_back({rows[index], number, level >= number});
  }
  if (!progress.lines.empty()) progress.level = std::max(level, 1);
  return progress;
}

int ShownSkillLevel(int skillId, const std::vector<int>& talents) {
  const auto& leaders = Table<LeaderMainDataSet>();
  const LeaderSkillUnlock* unlock = leaders.GetLeaderSkillUnlockBySkillId(skillId);
  if (!unlock) return 1;
  const auto rows = Table<TalentDataSet>().GetAllSkillTalentGroupByGropList(unlock->enhancedtalent);
  if (std::ranges::none_of(rows | std::views::drop(1), &TalentTableData::level)) return 1;

  int level = 0;
  for (const int group : unlock->enhancedtalent) {
    level += LearntTalentLevel(talents, group).value_or(0);
    level += ValueOf(leaders.GetLeaderFabaoTableById(group), &LeaderFabaoTalent::isstrength) == 1;
  }
  return std::max(level, 1);
}

}  // namespace vextor
