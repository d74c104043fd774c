// The three popups that present an awakening: one step of it, its end, and a look ahead at both forms.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/hero/HeroPopupArgs.h"

namespace vextor {

// Scripts may open each with a text or a number in place of its record.

/// The text is "title|value|hero|rarity|step".
class AwakePromptShowWindow : public EnforceWindow {
 public:
  /// Closes it, once there has been time to read it.
  void OnClose();

 private:
  void OnInit() override { Content("HeroDevelopWindow", "AwakePrompt"); }
  void OnShown() override { OpenAnim(); }
  void SetData(const EventArgs& given) override;

  bool isClose_ = false;
};

// The number of these two is the hero's id, and behind the point the stars.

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
