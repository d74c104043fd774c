#include "game/common/HelpTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template struct TableLoader<HelpConfigDataSet>;

}  // namespace vextor
