// The choice of heroes with which a match, a duel or a shared instance begins.
#pragma once

#include "game/team/TeamDraft.h"
#include "practice/server/RoomBattle.h"

namespace vextor::practice {

/// Those of `from` who stand in these slots take the same in `team`.
void FillSlots(TeamDetailInfo& team, SlotRange slots, const TeamDetailInfo& from);

/// Everybody but the player is played by the server, and is ready from the start.
struct HeroChoice {
  static constexpr int seconds = 60;

  /// From the player's entry until they are ready or the time is up. It takes the room's `onEntered` and `onReturn`
  /// for so long.
  void OpenIn(RoomBattle& room) const;

  std::vector<int64_t> players;  ///< in the room's order
  SlotRange own;                 ///< the slots that the player fills
  TeamDetailInfo others;         ///< who stands in the rest

  Action onReturn;  ///< leads a client that has been cut off back to its page
  std::function<void(const TeamDetailInfo& team)> onChosen;
};

}  // namespace vextor::practice
