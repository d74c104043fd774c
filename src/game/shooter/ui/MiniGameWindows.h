// The shooter's two windows: the buttons and the score over the game, and its outcome.
#pragma once

#include "engine/time/Tween.h"
#include "framework/windows/EnforceWindow.h"
#include "framework/windows/PageWindow.h"

namespace vextor {

class MiniGameWindow : public PageWindow {
  void OnInit() override;
  void InitData(const EventArgs&) override;
  void SetScore(const IntArg& total);
  void ShowScore(int score);

  int shownScore_ = 0;
  Tween countingUp_;
};

/// Opened with the score, and whether the game is won.
class MiniGameEndWindow : public EnforceWindowOf<IntBoolArg> {
  void OnInit() override;
  void Refresh() override;
};

}  // namespace vextor
