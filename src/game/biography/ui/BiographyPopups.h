// The title with which a run opens, and the picture of an ending.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/biography/BiographyArgs.h"

namespace vextor {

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
