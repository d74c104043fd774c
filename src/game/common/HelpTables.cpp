#include "game/common/HelpTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<HelpConfigDataSet>;

}  // namespace vextor
