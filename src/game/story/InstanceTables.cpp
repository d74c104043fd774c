/*
 * Lets scripts mend two kinds of rows and names the lookups offered to them on two data sets.
 */
#include "game/story/InstanceTables.h"

#include "framework/tables/LoadedTable.h"
#include "framework/tables/ScriptTables.h"

namespace vextor {

void SearchGodsMainTableData::Complete() { LetScriptMend<"SearchGodsMainTableData.new">(*this); }

void SearchGodsLevelTableData::Complete() { LetScriptMend<"SearchGodsLevelTableData.new">(*this); }

template <>
constexpr LookUps lookUpsOf<ChallengeInstanceDataSet> = Offer<&ChallengeInstanceDataSet::GetData>;
// The lookUpsOf specialization has to precede this instantiation, so that the loader doesn't meet
// the general template first.
template struct TableLoader<ChallengeInstanceDataSet>;

template <>
constexpr LookUps lookUpsOf<SearchGodsDataSet> =
    Offer<&SearchGodsDataSet::GetSearchGodsMainData, &SearchGodsDataSet::GetSearchGodsLevelData>;
template struct TableLoader<SearchGodsDataSet>;

}  // namespace vextor
