// What the leaders' page is opened with.
#pragma once

namespace vextor {

struct LeaderDevelopWindowArgs {
  static constexpr int OpenDeveloper = 1, OpenSkill = 2, OpenFabao = 3;

  int functionId = 0;  ///< the tab
};

}  // namespace vextor
