#include "game/battle/SkillTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

std::vector<const TalentTableData*> TalentDataSet::GetAllSkillTalentGroupByGropList(
    const std::vector<int>& groups) const {
  std::vector<const TalentTableData*> talents;
  for (const int group : groups) {
    for (const TalentTableData& talent : TalentList) {
      if (talent.talent_group_id == group) talents.push_back(&talent);
    }
  }
  return talents;
}

template struct TableLoader<SkillDataSet>;
template struct TableLoader<PassiveSkillDataSet>;
template struct TableLoader<SceneSkillDataSet>;
template struct TableLoader<TalentDataSet>;

}  // namespace vextor
