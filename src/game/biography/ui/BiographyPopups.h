// What a run asks, the title with which it opens, and the picture of an ending.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/biography/BiographyArgs.h"

namespace vextor {

class PlotWarningWindow : public EnforceWindowOf<PlotWarningWindowArg> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override { ui["Des"].Text(args.tip); }
};

class BiographyStartWindow : public EnforceWindowOf<BiographyStartWindowArgs> {
  void OnInit() override { Content("PlotWindow", "PlotOpenWindow"); }
  void Refresh() override;
};

class BiographyEndindWindow : public EnforceWindowOf<BiographyEndindWindowArgs> {
  void OnInit() override;
  void OnHide() override;
  void Refresh() override;
};

}  // namespace vextor
