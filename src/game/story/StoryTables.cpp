#include "game/story/StoryTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<StoryDataSet>;

}  // namespace vextor
