#include "game/account/AccountTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<ChannelAddressDataSet> = Offer<&ChannelAddressDataSet::GetChannelAddressData>;
template struct TableLoader<ChannelAddressDataSet>;
template struct TableLoader<RandomNameDataSet>;

}  // namespace vextor
