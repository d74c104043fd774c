#include "game/story/InstanceTables.h"

#include "framework/tables/LoadedTable.h"
#include "framework/tables/ScriptTables.h"

namespace vextor {

void SearchGodsMainTableData::Complete() { LetScriptMend(*this); }

void SearchGodsLevelTableData::Complete() { LetScriptMend(*this); }

template struct TableLoader<ChallengeInstanceDataSet>;
template struct TableLoader<SearchGodsDataSet>;

}  // namespace vextor
