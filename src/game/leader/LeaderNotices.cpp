#include "game/leader/LeaderNotices.h"

#include "framework/Client.h"
#include "framework/windows/NoticeNodes.h"
#include "game/leader/LeaderQueries.h"
#include "game/leader/LeaderTables.h"

namespace vextor {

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
