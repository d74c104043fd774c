// One level of an island, and the way into its fight.
#pragma once

#include "engine/ui/Widget.h"
#include "game/expedition/ExpeditionDataManage.h"
#include "game/expedition/ExpeditionTeamArgs.h"

namespace vextor {

class LevelIcon : public Widget {
 public:
  static constexpr std::string_view item = "ui://ExpeditionWindow/levelIcon";
  struct Level {
    ExpeditionTeamArgs fight;
    int lv = 0;  ///< of its enemies
    bool isBoss = false;
    CurLevelState state = CurLevelState::LOCK;
  };

  /// `buffTaken` is asked at the tap: whether the player has taken one of the island's blessings.
  void Init(const Level& level, std::function<bool()> buffTaken) const;
};

}  // namespace vextor
