// What the parts of the battle screen have in common. They live as long as the screen.
#pragma once

#include "engine/ui/Node.h"
#include "game/battle/BattlePos.h"

namespace vextor {

class Avatar;
class ModBattle;
struct BattleHeroInfo;

class ScreenPart {
 public:
  ScreenPart(Node ui, ModBattle& mode) : ui(std::move(ui)), mode(mode) {}
  ScreenPart(const ScreenPart&) = delete;

 protected:
  /// The fighter whose turn it is; null before the first round.
  const BattleHeroInfo* Actor() const;

  /// The player's guardian beast, or else that of the team's leader; null if neither has one.
  const Avatar* OwnBeast() const;
  const Avatar* BeastOf(int64_t owner) const;

  /// The side that this round's figures are about: the acting one, and in a duel always the player's.
  Side GetCurSide() const;

  const Node ui;  ///< the whole screen
  ModBattle& mode;
};

/// Takes a control off the screen for good, whoever shows it later.
void Park(const Node& control);

}  // namespace vextor
