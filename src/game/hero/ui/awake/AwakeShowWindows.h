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

// Scripts may open these two with a FloatArg in place of their records: the hero's id, and the stars behind the point.

class AwakeShowWindow : public EnforceWindow {
  void OnInit() override;
  void SetData(const EventArgs& given) override;

  void ShowSkill(int heroId);
};

class AwakeFashionShowWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void SetData(const EventArgs& given) override;
};

}  // namespace vextor
