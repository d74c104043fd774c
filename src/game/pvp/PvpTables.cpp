#include "game/pvp/PvpTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<PVPDataSet> =
    Offer<&PVPDataSet::GetPVPConstanData, &PVPDataSet::GetPVPIntegralRuleData, &PVPDataSet::GetPVPRobotMainTableData,
          &PVPDataSet::GetRobotPropertyData>;
template struct TableLoader<PVPDataSet>;

}  // namespace vextor
