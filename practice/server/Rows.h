// Content that people are still at work on has gaps. What an answer is made of is taken from the tables in these ways,
// which name the gap in one line of the log and go on with an empty value.
#pragma once

#include "engine/LogSystem.h"
#include "engine/Reflect.h"

namespace vextor::practice {

/// The row that was looked up under `id`.
template <class Row>
const Row& Needed(const Row* row, int64_t id) {
  static const Row none;
  if (!row) LogSystem::Error("practice server: there is no {0} with the id {1}", typeName<Row>, id);
  return row ? *row : none;
}

/// The first value in a column that holds a list: `FirstIn<&MissionTableData::missionparams>(mission)`.
template <auto column, class Row>
int FirstIn(const Row& row) {
  if (!(row.*column).empty()) return (row.*column).front();
  LogSystem::Error("practice server: {0} {1} needs something in {2}", typeName<Row>, row.id, nameOf<column>);
  return 0;
}

}  // namespace vextor::practice
