// The way from a start button into a plot: continuing a run, dropping it for a new one, or starting the first.
#pragma once

#include <map>

#include "engine/time/Lifetime.h"

namespace vextor {

class SmartResWindow;
struct PlotInstanceStartArgs;
struct PlotMainDataTable;

/// What the page's controls say.
struct PlotChoice {
  int difficulty = 1;
  bool skip = false;
};

class PlotLauncher {
 public:
  /// It follows the server's replies whenever `page` is shown.
  PlotLauncher(SmartResWindow& page, std::function<PlotChoice()> choice);

  void Launch(const PlotMainDataTable& plot);

 private:
  Routine LaunchOnceLoaded(const PlotMainDataTable& plot);
  void AskToContinue(const PlotMainDataTable& plot, int difficulty);
  void Start(const PlotMainDataTable& plot) const;
  void Resume(int plotId) const;
  void OnPlotInstanceStartRet(const PlotInstanceStartArgs& started) const;
  void Play(int storyId, int difficulty) const;

  SmartResWindow& page_;
  const std::function<PlotChoice()> choice_;
  std::map<int, int> newRuns_;  // the difficulties of those that wait for the old run to be dropped, by plot
  RoutineHandle awaiting_;
  Lifetime life_;
};

}  // namespace vextor
