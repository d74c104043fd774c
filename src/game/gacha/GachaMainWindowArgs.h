// What the page of draws is opened with.
#pragma once

namespace vextor {

struct GachaMainWindowArgs {
  int poolId = 0;           ///< chosen from the start; 0 for none
  bool issecurity = false;  ///< a stage's pity pool is chosen
};

}  // namespace vextor
