// What the parts of the battle screen have in common. They live as long as the screen.
#pragma once

#include "engine/ui/Node.h"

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

  // Indices into the lists that are kept by side: the player's, and the one that this round's figures are about.
  int GetSelfSide() const;
  int GetCurSide() const;

  const Node ui;  ///< the whole screen
  ModBattle& mode;

 private:
  std::optional<int> SideInDuel() const;
};

/// 0 where the list is too short.
inline int OfSide(const std::vector<int>& bySide, int side) {
  return side >= 0 && side < std::ssize(bySide) ? bySide[side] : 0;
}

bool IsOwnFighter(const BattleHeroInfo& hero);

/// Whether it is the player's or a team mate's.
bool IsTeamFighter(const BattleHeroInfo& hero);

/// Who leads the team that the player has joined; none when the player leads or fights alone.
std::optional<int64_t> FollowedLeader();

/// Takes a control off the screen for good, whoever shows it later.
void Park(const Node& control);

/// Shows a skill's effect template in a holder, with its sounds, in place of the last. Without a template: none.
void ShowSkillEffect(const Node& holder, std::string_view name);

}  // namespace vextor
