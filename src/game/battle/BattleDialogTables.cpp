#include "game/battle/BattleDialogTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<BattleDialogDataSet>;

}  // namespace vextor
