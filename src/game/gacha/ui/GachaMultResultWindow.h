// The summary of a batch of draws: up to ten cards turn over one after another, and the fan follows them.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/gacha/GachaResultArgs.h"
#include "game/gacha/PityReplay.h"

namespace vextor {

class GachaResultFan;
class IconHeroCardMid;

class GachaMultResultWindow : public EnforceWindowOf<GachaMultResultWindowArgs> {
  void OnInit() override;
  void OnHide() override;
  void Refresh() override;

  GachaResultFan& Fan() const;

  Routine TurnCards(std::vector<PityStep> replay);
  Routine TurnCard(IconHeroCardMid* card, PityStep step, bool guaranteed);
  Routine AddFanProgress(Vec2 cardCorner, Vec2 from, PityStep step);
  Routine ResetFanProgress(Vec2 to, PityState next);

  /// A holder for a passing effect; several motions may be under way at once.
  Node PopGraph(Vec2 position);
  void PushGraphs(const std::vector<Node>& graphs);

  std::vector<Node> cards_;
  std::vector<Node> graphs_, spareGraphs_;
};

}  // namespace vextor
