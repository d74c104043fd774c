#include "game/pay/PayTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<RechargeDataSet> =
    Offer<&RechargeDataSet::GetRechargeData, &RechargeDataSet::GetRechargeExchangeData,
          &RechargeDataSet::GetDisPlayRechargeList>;
template struct TableLoader<RechargeDataSet>;

template <>
constexpr LookUps lookUpsOf<MonthCardDataSet> = Offer<&MonthCardDataSet::GetMonthCardData>;
template struct TableLoader<MonthCardDataSet>;

}  // namespace vextor
