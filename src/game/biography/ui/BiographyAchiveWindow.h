// The pictures of the endings, for each biography that has been played.
#pragma once

#include "framework/windows/PageWindow.h"

namespace vextor {

struct PlotMainDataTable;

class BiographyAchiveWindow : public PageWindow {
  void OnInit() override;
  void InitData(const EventArgs& args) override;

  void RefreshPic(const PlotMainDataTable& plot);
};

}  // namespace vextor
