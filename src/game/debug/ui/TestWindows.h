// Two windows that no player is led to.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "framework/windows/PageWindow.h"

namespace vextor {

/// Starts the battle that "Test/testBattle" describes.
class TestBattlePage : public PageWindow {
  void OnInit() override;
};

/// An empty popup with transitions.
class TestEnforceWindow : public EnforceWindow {
  void OnInit() override;
  void DoShowAnimation() override;
  void DoHideAnimation() override;
};

}  // namespace vextor
