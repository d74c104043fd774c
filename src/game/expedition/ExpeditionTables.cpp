#include "game/expedition/ExpeditionTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<AnabasisInstanceDataSet>;

}  // namespace vextor
