#include "game/battle/BuffTables.h"

#include "framework/tables/ScriptTables.h"
#include "framework/tables/TableLoader.h"

namespace vextor {

void WeatherTableData::Complete() { LetScriptMend<"WeatherTableData.new">(*this); }

template <>
constexpr LookUps lookUpsOf<BuffDataSet> = Offer<&BuffDataSet::GetBuffData>;
template struct TableLoader<BuffDataSet>;

template <>
constexpr LookUps lookUpsOf<BuffFusionDataSet> = Offer<&BuffFusionDataSet::GetBuffFusionData>;
template struct TableLoader<BuffFusionDataSet>;

template <>
constexpr LookUps lookUpsOf<WeatherDataSet> = Offer<&WeatherDataSet::GetWeatherData>;
template struct TableLoader<WeatherDataSet>;

}  // namespace vextor
