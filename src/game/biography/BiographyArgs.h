// What the events and windows of the plots are given.
#pragma once

namespace vextor {

/// Of OnPlotInstanceStartRet: a biography begins.
struct PlotInstanceStartArgs {
  int plotid = 0;
  int difficulty = 0;
};

}  // namespace vextor
