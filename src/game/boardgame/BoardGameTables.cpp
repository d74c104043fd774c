/*
 * Offers the four lookups by id of RichManDataSet through lookUpsOf, then instantiates its
 * TableLoader explicitly, here in one place.
 */
#include "game/boardgame/BoardGameTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<RichManDataSet> =
    Offer<&RichManDataSet::GetRichManBoardData, &RichManDataSet::GetRichCellData,
          &RichManDataSet::GetRichManRandomEventData, &RichManDataSet::GetRichManPRTableData>;
template struct TableLoader<RichManDataSet>;

}  // namespace vextor
