#include "game/pvp/PvpTables.h"

#include "framework/tables/LocalizedDataTool.h"
#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<PVPDataSet> =
    Offer<&PVPDataSet::GetPVPConstanData, &PVPDataSet::GetPVPIntegralRuleData, &PVPDataSet::GetPVPRobotMainTableData,
          &PVPDataSet::GetRobotPropertyData>;
template struct TableLoader<PVPDataSet>;

std::optional<std::string> PvpTierName(int tier) {
  const auto* row = Table<PVPDataSet>().GetPVPIntegralRuleData(tier);
  return row ? std::optional(LocalizedDataTool::GetString(row->level_name)) : std::nullopt;
}

}  // namespace vextor
