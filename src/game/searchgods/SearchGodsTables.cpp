#include "game/searchgods/SearchGodsTables.h"

#include "framework/tables/ScriptTables.h"
#include "framework/tables/TableLoader.h"

namespace vextor {

void SearchGodsMainTableData::Complete() { LetScriptMend<"SearchGodsMainTableData.new">(*this); }

void SearchGodsLevelTableData::Complete() { LetScriptMend<"SearchGodsLevelTableData.new">(*this); }

template <>
constexpr LookUps lookUpsOf<SearchGodsDataSet> =
    Offer<&SearchGodsDataSet::GetSearchGodsMainData, &SearchGodsDataSet::GetSearchGodsLevelData>;
template struct TableLoader<SearchGodsDataSet>;

}  // namespace vextor
