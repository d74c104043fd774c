// The popup that turns the materials of awakening into those of the next higher or lower tier.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/common/ui/CountStepper.h"
#include "game/hero/HeroPopupArgs.h"
#include "game/hero/MaterialFamily.h"

namespace vextor {

class SynthesisWindow : public EnforceWindowOf<SynthesisArgs> {
  using Way = MaterialFamily::Way;
  using Tier = MaterialFamily::Tier;

  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;

  void Choose(int family, Tier tier, int64_t quantity = 1);
  MaterialFamily::Conversion Chosen() const;
  void ShowFamilies();
  void ShowAmounts() const;
  void OnClickHeroAwakeMaterialSynthesis();
  Routine ShowResult();

  std::vector<MaterialFamily> families_;
  int family_ = 0;
  Way way_ = Way::Synthesis;
  Tier tier_ = Tier::Middle;
  CountStepper quantity_;
};

}  // namespace vextor
