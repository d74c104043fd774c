// The page for a logo movie, which can be skipped. Either way it ends with LogoFinish.
#pragma once

#include "framework/windows/PageWindow.h"

namespace vextor {

class LogoWindow : public PageWindow {
 private:
  void OnInit() override;
  void OnShown() override;
  void OnHide() override;
};

}  // namespace vextor
