// What other subjects of the practice server need of team rooms.
#pragma once

#include "game/friend/FriendEnums.h"
#include "game/room/RoomRecords.h"
#include "practice/server/HeroChoice.h"

namespace vextor::practice {

/// The members of the player's team room, as they go into its instance. The master stands first.
struct Party {
  std::vector<BattlePlayerInfo> players;
  HeroChoice choice;  ///< it lacks only `onChosen`
};

bool SharesTeamRoom(Player& player, int64_t guid);

/// The same list, which tells of those who are in the player's team room that they are in one.
template <class Person>
std::vector<Person> WithRoomMates(Player& player, std::vector<Person> people) {
  for (Person& person : people) {
    if (SharesTeamRoom(player, person.guid)) person.status = PLAYER_IN_ROOM;
  }
  return people;
}

/// The player must be in a team room.
Party PartyOf(Player& player, const RoomBattle& battle);

}  // namespace vextor::practice
