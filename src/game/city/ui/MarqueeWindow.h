// The bar through which one notice scrolls. The MarqueeManager opens it; they talk through events.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/city/MarqueeArgs.h"

namespace vextor {

class MarqueeWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override;
  void OnHide() override { scroll_.Finish(); }  // so that the queue moves on

  void PlayMarquee(const MarqueeArgs& notice);
  void Disappear();

  Tween scroll_;
};

}  // namespace vextor
