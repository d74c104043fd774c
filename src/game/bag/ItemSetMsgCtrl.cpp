#include "game/bag/ItemSetMsgCtrl.h"

#include "framework/tables/ConstantTables.h"

namespace vextor {

int ItemSetMsgCtrl::GetItemType(int id) {
  const auto* range = FirstRow(Table<ConstantDataSet>().ItemIdConfiglist,
                               [id](const auto& row) { return row.idMin <= id && id <= row.idMax; });
  return range ? range->type : 0;
}

}  // namespace vextor
