#include "game/activity/ActivityTables.h"

#include "framework/tables/ScriptTables.h"
#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<ActivityDataSet> = OfferIfAny<&ActivityDataSet::GetActiveNameById>;
template struct TableLoader<ActivityDataSet>;
template struct TableLoader<AnnouncementDataSet>;

}  // namespace vextor
