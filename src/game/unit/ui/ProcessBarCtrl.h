// Experience bars that fill, start over for each level gained, and count a level text up. Every stage takes half as
// long as the one before. A run ends with its bar, or when the bar is given another.
#pragma once

#include "engine/ui/Node.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

struct HeroMainTableData;

struct ExpGain {
  const HeroMainTableData* data = nullptr;  ///< tells leaders, beasts and heroes apart
  int star = 0;
  expChange exp;
};

struct ProcessBarCtrl {
  /// For a unit that has gained at least a level. With `islimit`, the level text ends on the word for the highest.
  static void SetProcesBarParams(const Node& bar, const ExpGain& gain, float seconds, const Node& lvText = {},
                                 bool islimit = false);

  struct Run {
    float seconds = 1;
    int changeLv = 0;
    double startValue = 0, endValue = 0;
    Node lvText;
    Action end;
  };

  /// For a bar whose maximum is set and stays.
  static void CommonProcesssBarRun(const Node& bar, Run run);
};

}  // namespace vextor
