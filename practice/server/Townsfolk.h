// The other players of the practice world. They are always there, and do little.
#pragma once

#include "game/chat/ChatMessages.h"
#include "game/friend/FriendRecords.h"
#include "game/guild/GuildRecords.h"
#include "game/team/TeamRecords.h"
#include "practice/server/Player.h"

namespace vextor::practice {

/// Their guids.
enum Townsman : int64_t {
  onlineFriend = 9001,
  absentFriend,
  hopefulFriend,
  pedlar,
  loudStranger,
  firstGuildsman,  ///< four in all
  endOfTownsfolk = firstGuildsman + 4,
  firstRanked = 9301,  ///< the leader of both rank lists; the others follow by rank
  endOfRanked = firstRanked + 60,
};

/// As a stranger; empty for a guid that is nobody's.
FriendInfo CardOf(int64_t guid);

// The same person in the records of chat and guild.
chatplayerinfo AsSpeaker(const FriendInfo& card);
guildmemberInfo AsMember(const FriendInfo& card, int role);

FriendInfo CardOf(const Player& player);

/// The friend whom `guests` names lends their hero now, which `guests` then says too. Empty if it names none.
HeroInfo BorrowHero(Player& player, TeamHeroData& guests);

/// What the town says to a role when it first asks for its friends.
void GreetNewcomer(Player& player);

}  // namespace vextor::practice
