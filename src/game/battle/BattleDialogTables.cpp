#include "game/battle/BattleDialogTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<BattleDialogDataSet> =
    Offer<&BattleDialogDataSet::GetBattleDialogTableDataById, &BattleDialogDataSet::GetBattleGuideContentTableDataById>;
template struct TableLoader<BattleDialogDataSet>;

}  // namespace vextor
