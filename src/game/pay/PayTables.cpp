#include "game/pay/PayTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<RechargeDataSet>;
template struct TableLoader<GiftPackDataSet>;
template struct TableLoader<MonthCardDataSet>;

}  // namespace vextor
