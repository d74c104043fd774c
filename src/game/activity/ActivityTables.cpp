#include "game/activity/ActivityTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<ActivityDataSet> = Offer<&ActivityDataSet::GetActiveNameById>;
template struct TableLoader<ActivityDataSet>;
template struct TableLoader<AnnouncementDataSet>;

}  // namespace vextor
