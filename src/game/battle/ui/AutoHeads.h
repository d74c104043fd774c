// In automatic play the team's heads take the place of the skills. A tap on one opens a panel in which the player
// fixes the skill that this hero uses.
#pragma once

#include "game/battle/ui/ScreenPart.h"

namespace vextor {

class AutoHeads : public ScreenPart {
 public:
  AutoHeads(Node ui, ModBattle& mode);

  /// Tells the battle what the player has chosen for these heroes in earlier ones.
  void InitAutoSkill() const;

  /// Shows the heads as the round has them; that of the player's acting hero stands out.
  void RefreshStartAutoState();
  void RefreshStopAutoState();
  void LowerHeads() const;

  /// The plain strip of the left side's heads, in the order of their turns, which shows in that side's turns.
  void UpadtaAutoState() const;

 private:
  void DrawHead(const Node& head, const Avatar& hero);
  void SelectAutoSkill(int heroGuid);
  void OpenPanel(const Avatar& hero);
  void ClosePanel();
  /// Slots count from 1; with 0 the battle chooses.
  void OfferSlot(const Node& button, int slot, const Avatar& hero);
  void OnClickAutoSkillSelect(int slot);

  const Node heads_, panel_, tip_;
  int openGuid_ = 0;  // the hero whose panel is open
};

}  // namespace vextor
