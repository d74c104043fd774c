// The popup that turns the materials of awakening into those of the next higher or lower tier.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/common/ui/CountStepper.h"
#include "game/hero/HeroPopupArgs.h"
#include "game/hero/MaterialFamily.h"

namespace vextor {

/// Scripts may open it with a StringArg: "item|quantity".
class SynthesisWindow : public EnforceWindow {
  using Way = MaterialFamily::Way;
  using Step = MaterialFamily::Step;

  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void SetData(const EventArgs& given) override;

  void Choose(int family, Step step, int64_t quantity = 1);
  MaterialFamily::Conversion Chosen() const;
  void ShowFamilies();
  void ShowAmounts() const;
  void OnClickHeroAwakeMaterialSynthesis();
  Routine ShowResult();

  std::vector<MaterialFamily> families_;
  int family_ = 0;
  Way way_ = Way::Synthesis;
  Step step_ = Step::First;
  CountStepper quantity_;
};

}  // namespace vextor
