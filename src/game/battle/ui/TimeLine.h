// The order of turns: every fighter's head travels along a line, and acts when it reaches the end.
#pragma once

#include <map>

#include "game/battle/BattlePos.h"
#include "game/battle/ui/ScreenPart.h"

namespace vextor {

class TimeLine : public ScreenPart {
 public:
  using ScreenPart::ScreenPart;

  /// Moves the heads to where the round has them.
  void UpdateTimeLine();

  /// Hides the acting fighter's head until the next update.
  void ResetCurrentRoundHead() const;

 private:
  struct TurnIco {
    Node obj;
    Vec2 place;  // where it stands, or is on its way to
  };

  Vec2 PlaceOf(int timeline) const;
  void SetTuroIcon(const Node& icon, BattlePos pos) const;
  void ReseReadyHeadIcon() const;

  const Node line_ = ui["TimeLine"];
  std::map<int, TurnIco> turnIco_;  // by position
};

}  // namespace vextor
