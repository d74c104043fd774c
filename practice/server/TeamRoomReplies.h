// What other subjects of the practice server need of team rooms.
#pragma once

#include "game/room/RoomRecords.h"
#include "practice/server/HeroChoice.h"

namespace vextor::practice {

/// The members of the player's team room, as they go into its instance. The master stands first.
struct Party {
  std::vector<BattlePlayerInfo> players;
  HeroChoice choice;  ///< it lacks only `onChosen`
};

/// The player must be in a team room.
Party PartyOf(Player& player, const RoomBattle& battle);

}  // namespace vextor::practice
