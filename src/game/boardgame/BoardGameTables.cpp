#include "game/boardgame/BoardGameTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<RichManDataSet>;

}  // namespace vextor
