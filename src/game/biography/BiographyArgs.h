// What the events and windows of the plots are given.
#pragma once

#include <string>

#include "engine/Signal.h"

namespace vextor {

/// Of OnPlotInstanceStartRet: a run begins.
struct PlotInstanceStartArgs {
  int plotid = 0;
  int difficulty = 0;
};

struct BiographyListWindowArgs {
  int heroId = 0;  ///< a hero group
};

struct BiographyDialogWindowArgs {
  int storyId = 0;
  int difficult = 1;              ///< from 1
  bool skipFinishedPlot = false;  ///< what an earlier run has shown is passed over
};

struct BiographyMapWindowArgs {
  int plotId = 0;
};

struct BiographyAchiveWindowArgs {
  int plotId = 0;  ///< selected at first
};

/// A question about the run.
struct PlotWarningWindowArg {
  std::string tip;
  Action confirmCall;
  Action cancelCall;
};

struct BiographyStartWindowArgs {
  std::string title;
  Action end;
};

struct BiographyEndindWindowArgs {
  std::string pic;  ///< a web address, or a large picture of the folder "Plot"
  std::string title;
};

}  // namespace vextor
