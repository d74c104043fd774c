// The lines that heroes speak during a battle, one after the other, each for as long as its voice or, without one, as
// it takes to read.
#pragma once

#include <deque>

#include "game/battle/BattleDiaLogCtrl.h"
#include "game/battle/ui/ScreenPart.h"

namespace vextor {

class BattleDialogs : public ScreenPart {
 public:
  BattleDialogs(Node ui, ModBattle& mode);

  /// What is found replaces the lines that are still waiting.
  void CheckDialog(DialogCheckPoint checkPoint);
  void SetBattleDiaLogList(const std::vector<int>& ids);

  /// For good.
  void Stop();

 private:
  struct Turn {
    int heroId, skillId, targetPos;
  };

  std::optional<Turn> CurrentTurn() const;
  void Speak(const std::vector<int>& ids);
  Routine SpeakAll();

  std::deque<int> waiting_;
  std::optional<Turn> lastTurn_;
  RoutineHandle speaking_;
  bool forGuide_ = false, stopped_ = false;
};

}  // namespace vextor
