#include "game/hero/HeroFashionTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<HeroFashionDataSet>;

}  // namespace vextor
