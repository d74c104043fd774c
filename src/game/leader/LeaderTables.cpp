#include "game/leader/LeaderTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

std::vector<int> LeaderMainDataSet::GetLeaderAllSkillListById(int leaderId) const {
  std::vector<int> skills;
  for (const auto* unlock : GetLeaderSkillUnlockListById(leaderId)) {
    if (unlock->skillid > 0) skills.push_back(unlock->skillid);
  }
  return skills;
}

template struct TableLoader<LeaderMainDataSet>;

}  // namespace vextor
