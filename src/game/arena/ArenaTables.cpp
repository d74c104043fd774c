#include "game/arena/ArenaTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

void PVCTrainDataSet::ReflectionPro() {
  for (PVCTrainTableData& row : PVCTrainList) row.PVCTrainCellData = TrainCellsOf(row);
}

template <>
constexpr LookUps lookUpsOf<PVCClassDataSet> = Offer<&PVCClassDataSet::GetPVPData>;
template struct TableLoader<PVCClassDataSet>;
template struct TableLoader<PVCTrainDataSet>;

}  // namespace vextor
