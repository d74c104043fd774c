// The result of a real-time battle: the verdict and both line-ups, then the coins of a ranked match.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/battle/BattleExits.h"

namespace vextor {

class ModBattle;

class PVPBattleEndWindow : public EnforceWindow {
 public:
  void SetData(const EventArgs& args) override;

 private:
  void OnInit() override;

  void ShowResult();
  void ShowHeroAndFixItem();
  void PlayWinLoseEffect();
  void ShowPlayers(const ModBattle& battle) const;
  void ShowCoins() const;
  void OnNextStep();
  bool IsDuel() const { return !outcome_.endRwards && !outcome_.resultAllMsg; }

  PVPBattleEndArg outcome_;
  bool contentShown_ = false;
  int step_ = 0;
};

}  // namespace vextor
