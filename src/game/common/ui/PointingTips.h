// A tip that stands at a place on the screen.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/common/TipArgs.h"

namespace vextor {

class TipCommonWindow : public EnforceWindowOf<TipCommonArg> {
  void OnInit() override;
  void Refresh() override;
};

}  // namespace vextor
