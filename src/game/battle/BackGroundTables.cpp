#include "game/battle/BackGroundTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<GameBackGroundData>;
template struct TableLoader<TextureAtlasData>;

}  // namespace vextor
