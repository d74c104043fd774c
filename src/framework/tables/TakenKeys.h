// For a list to which many subjects add: of two rows with one key the later counts, and the other is lost to its owner.
#pragma once

#include "engine/LogSystem.h"
#include "framework/tables/Table.h"

namespace vextor {

/// Logs each row that is lost. `list` names the file, too.
template <class Row, auto key, Duplicates rule>
void ReportTakenKeys(std::string_view list, const KeyedRows<Row, key, rule>& rows) {
  int number = 0;
  for (const Row& row : rows) {
    ++number;
    const auto& own = rows.KeyOf(row);
    if (rows.Find(own) != &row) LogSystem::Error("{0} row {1}: a later row has the same key: {2}", list, number, own);
  }
}

}  // namespace vextor
