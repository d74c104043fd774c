// The banners that open a battle and each of its waves. The battle mode opens them, and they remove themselves.
#pragma once

#include "framework/windows/SmartResWindow.h"

namespace vextor {

/// It asks for the battle screen (OnCountDownOver) and stays until that has its first round. OnFightEnd tells its end.
class CountDownWindow : public SmartResWindow {
 public:
  CountDownWindow() { isProtectWindow = true; }

 private:
  void OnInit() override;
};

class RoundWindow : public SmartResWindow {
 public:
  RoundWindow(int roundCount, int curStage) : roundCount_(roundCount), curStage_(curStage) {}

 private:
  void OnInit() override;

  int roundCount_;
  int curStage_;
};

}  // namespace vextor
