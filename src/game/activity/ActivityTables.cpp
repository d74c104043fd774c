#include "game/activity/ActivityTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<ActivityDataSet>;
template struct TableLoader<ActivityInstanceDataSet>;
template struct TableLoader<AnnouncementDataSet>;

}  // namespace vextor
