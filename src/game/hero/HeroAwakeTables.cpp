#include "game/hero/HeroAwakeTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<HeroAwakeDataSet>;
template struct TableLoader<HeroCombineDataSet>;

}  // namespace vextor
