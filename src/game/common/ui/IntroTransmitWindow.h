// Covers the switch from the opening battle to the city.
#pragma once

#include "framework/windows/LoadingManager.h"

namespace vextor {

class IntroTransmitWindow : public CoverWindow {
 public:
  void StartPlayTransmit(Action covered) override { ui.Play("start", std::move(covered)); }

 private:
  void OnInit() override { Content("TransformWindow"); }
};

}  // namespace vextor
