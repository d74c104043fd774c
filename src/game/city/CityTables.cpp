#include "game/city/CityTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<MainCityMoveDataSet> = Offer<&MainCityMoveDataSet::GetMoveSpeed>;
template struct TableLoader<MainCityMoveDataSet>;

}  // namespace vextor
