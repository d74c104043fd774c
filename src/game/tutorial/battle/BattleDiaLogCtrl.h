// Picks the lines that are spoken in a battle when a wave begins, a hero uses a skill, or a skill meets a hero.
#pragma once

#include <set>

#include "game/battle/ui/BattleScreenHooks.h"

namespace vextor {

struct BattleDialogControlTableData;

class BattleDiaLogCtrl {
 public:
  /// Those of the first row that fits the moment and has not been used up.
  std::vector<int> GetDiaLogID(const BattleDialogKey& moment);
  /// The rows of waves and skills may be used again.
  void Reset() { used_.clear(); }

 private:
  std::set<const BattleDialogControlTableData*> used_;
  bool hitSpoken_ = false;  // these two last as long as the client
  bool hitsSilenced_ = false;
};

}  // namespace vextor
