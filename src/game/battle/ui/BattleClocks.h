// The seconds that the player has for a turn, and the rounds until a boss flies into a rage.
#pragma once

#include "game/battle/ui/ScreenPart.h"

namespace vextor {

class BattleClocks : public ScreenPart {
 public:
  /// `runningOut` is called with one second left.
  BattleClocks(Node ui, ModBattle& mode, Action runningOut);

  void UpdataCountTime();
  void UpdataCreazyTime() const;
  void CloseCutTime();

 private:
  Routine CountDown(int seconds);

  const Action runningOut_;
  RoutineHandle counting_;
};

}  // namespace vextor
