// The four skills of the fighter whose turn it is, and which of them the player has chosen.
#pragma once

#include "game/battle/ui/ScreenPart.h"

namespace vextor {

class EnergyBar;
class ScreenGuide;

class SkillButtons : public ScreenPart {
 public:
  /// The selection mark of a battle item, in place of a slot.
  static constexpr int itemSlot = 5;

  SkillButtons(Node ui, ModBattle& mode, EnergyBar& energy, ScreenGuide& guide);

  /// Fills the buttons from the round.
  void UpdateSkillInfo();

  /// Shows the buttons that hold a skill, or hides all.
  void Offer(bool offered);

  /// Slots count from 1.
  void OnSkillClick(int slot);
  void OnSelectSkillShow(int slot);

  /// A skill has been chosen, and so no item is.
  Action chosen;

 private:
  Node Button(int slot) const;
  bool Holds(int slot) const;
  void Fill(int slot, const BattleHeroInfo& hero);
  void OnSkillTouchBegin(int slot) const;

  EnergyBar& energy_;
  ScreenGuide& guide_;
  bool offered_ = false;
};

}  // namespace vextor
