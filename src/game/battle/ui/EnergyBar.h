// The energy that the player's side shares for its skills: a bar, a figure, and a flame for each point.
#pragma once

#include "game/battle/ui/ScreenPart.h"

namespace vextor {

class EnergyBar : public ScreenPart {
 public:
  static constexpr std::string_view sparks = "ui_zhandouhaohuo_blueqian";

  EnergyBar(Node ui, ModBattle& mode);

  int Current() const { return curEnergy_; }

  // When a turn begins, and when its fighter acts. The energy is shown in the turns of the player's own side, and what
  // comes next in every turn.
  void UpdateTeamEnergyBar();
  void UpdateTeamEnergyBarOnRoundStartPlay();

  /// A skill has brought the energy to that value.
  void AddSpTeamEnergyBar(int energy);

  /// Lifts the flames that a skill is about.
  void RefreshSpendSp(int gainSp);

  // What the skill and the round have gained has reached the bar.
  void IsGainSp() const;
  void IsGainSpFormBeast() const;

 private:
  void ShowOwnSide(const std::vector<int>& energyBySide);
  void Show(int energy, int max);
  void ShowGain(int gain) const;
  void UpdataNextTimeAddFire() const;
  int BlueFlames() const;
  void LiftFlames() const;
  Routine FireUpToCur();
  Routine FireDownToCur();

  int curEnergy_ = 0, maxEnergy_ = 0;
  int chosenGain_ = 0;  // of the chosen skill
  RoutineHandle flames_;
};

}  // namespace vextor
