// The guardian beast's button: its energy fills over the battle, and when it is full a tap lets the beast strike.
#pragma once

#include "game/battle/ui/ScreenPart.h"
#include "game/battle/ui/SkillEffects.h"

namespace vextor {

struct GameBattle_GodBeastSkillRet;

class BeastButton : public ScreenPart {
 public:
  BeastButton(Node ui, ModBattle& mode);

  /// In a level without guardian beasts it stays hidden.
  void Show(bool shown) const;

  void InitSummonSkillButton() const;
  void UpdateSummonEnergyBar();
  void UpdateSummonBar(const GameBattle_GodBeastSkillRet& answer);
  void OnGodStartSkill() const { ShowSkillEffect(ui["energyFull"], {}); }

 private:
  /// In the level that teaches the beast's skill.
  enum class Lesson { None, Due, Learnt };

  bool Full() const { return max_ > 0 && energy_ >= max_; }
  void ShowState(const Avatar& beast);
  void ShowEnergy() const;
  void OnClick();
  void CheckTrainRelseGodSkill();

  const Node button_;
  int energy_ = 0, max_ = 0;
  bool dead_ = false;
  Lesson lesson_;
};

}  // namespace vextor
