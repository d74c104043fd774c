#include "game/account/AccountTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<ChannelAddressDataSet>;
template struct TableLoader<RandomNameDataSet>;

}  // namespace vextor
