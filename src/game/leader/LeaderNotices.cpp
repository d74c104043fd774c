#include "game/leader/LeaderNotices.h"

#include "framework/Client.h"
#include "framework/windows/NoticeNodes.h"
#include "game/hero/ServerHeroData.h"
#include "game/leader/LeaderTables.h"
#include "game/player/MirrorOverride.h"

namespace vextor {

bool LeaderSkillChange(int skillId, int leaderId) {
  if (const auto due = OverriddenOnMirror<LeaderSkillChange>(skillId, leaderId)) return *due;
  const LeaderPtr leader = Mirror<ServerHeroData>().GetLeaderHeroById(leaderId);
  return leader && std::ranges::count(leader->changSkillList, skillId) > 0;
}

void AddLeaderNotices(Client& client) {
  using enum NoticeEnum;
  client.Notice(LDotLeaderSkillChange, [](NoticeParam skill) { return LeaderSkillChange(skill.first, skill.second); });

  client.NoticeNodes(TBDotLeaderSkillChange,
                     [](NoticeParam) { return NodesOfOpen(Table<LeaderMainDataSet>().LeaderMainList); });
  client.NoticeNodes(LDotLeaderSkillChange, [](NoticeParam leader) {
    return NodesOf(Table<LeaderMainDataSet>().GetLeaderAllSkillListById(leader.first), {}, leader.first);
  });
}

}  // namespace vextor
