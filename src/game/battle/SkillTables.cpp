#include "game/battle/SkillTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<SkillDataSet>;
template struct TableLoader<PassiveSkillDataSet>;
template struct TableLoader<SceneSkillDataSet>;
template struct TableLoader<TalentDataSet>;

}  // namespace vextor
