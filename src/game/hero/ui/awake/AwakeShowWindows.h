// The three popups that present an awakening: one step of it, its end, and a look ahead at both forms.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/hero/HeroPopupArgs.h"

namespace vextor {

class AwakePromptShowWindow : public EnforceWindowOf<AwakePromptArgs> {
 public:
  /// Closes it, once there has been time to read it.
  void OnClose();

 private:
  void OnInit() override { Content("HeroDevelopWindow", "AwakePrompt"); }
  void OnShown() override { OpenAnim(); }
  void Refresh() override;

  bool isClose_ = false;
};

class AwakeShowWindow : public EnforceWindowOf<AwakeShowArgs> {
  void OnInit() override;
  void Refresh() override;

  void ShowSkill(int heroId);
};

class AwakeFashionShowWindow : public EnforceWindowOf<AwakeFashionArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
};

}  // namespace vextor
