// For a fight whose request names no team, others take the main team's place for as long as it takes to ask for it.
#pragma once

#include "engine/time/Lifetime.h"
#include "game/team/TeamMessages.h"

namespace vextor {

class LentTeam {
 public:
  LentTeam();

  /// The server stores `others` as the main team, and only then `ask` sends the fight's request; a refusal or a cut
  /// leaves it unsent. The player's own team is stored again right behind. The device remembers it until the server is
  /// known to have it back, whatever comes between.
  void Lend(const std::vector<int64_t>& others, const Action& ask);

  /// For the answer to a team that has been sent. True if those are others, who are to fight now: the player goes on
  /// seeing their own.
  bool OnStored(int result, const TeamInfo& team);

  /// For teams that the server has just told. One who is gone does not come back with the rest.
  void TakeBack();

 private:
  Action fight_;  // while the others are on their way to the server
  Lifetime life_;
};

}  // namespace vextor
