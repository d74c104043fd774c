// What the options of a branching point ask of the player.
#pragma once

#include <vector>

namespace vextor {

struct PlotPointConectDataTable;

/// How far the hero biography that is being played has come.
struct PlotProgress {
  int difficult = 0;
  std::vector<int> finishedHistory;
};

/// Whether the option at `index` may be chosen. A condition that cannot be read is reported.
bool CheckCondition(const PlotPointConectDataTable& connectData, int index, const PlotProgress* story);
bool CheckCondition(const PlotPointConectDataTable& connectData, int index);  ///< in the biography being played

}  // namespace vextor
