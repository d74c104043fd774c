// The heroes of a draw, or one that was combined from pieces, one at a time.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/gacha/GachaEvents.h"
#include "game/gacha/PityReplay.h"

namespace vextor {

class GachaResultFan;

/// A single draw ends with its button, which posts CloseGachaResult; a batch hands over to its summary.
class GachaResultWindow : public EnforceWindowOf<GachaResultWindowArg> {
  void OnInit() override;
  void OnHide() override;
  void Refresh() override;

  const HeroInfo* ShownHero() const;
  void ShowHero(size_t index);
  bool Locked() const;
  void ShowLock() { ui["btnLock"].Select(Locked()); }

  GachaResultFan& Fan() const;
  void Replay(const PityStep& step);
  Routine AddFanProgress(PityStep step);
  Routine ResetFanProgress(PityState next);
  void ResetAllEffect();

  void OnNext();
  void OnSkip();
  void OnConfirm();

  size_t shown_ = 0;
  std::vector<PityStep> replay_;
  Vec2 heroPoint_, fanPoint_;  // between which the sparks fly
  RoutineHandle fanMotion_;
};

}  // namespace vextor
