// Another player's card.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/hero/HeroRecords.h"

namespace vextor {

/// Any other player, friend or not, as they stand to this one.
struct FriendInfo {
  Optional<1, int64_t> guid;
  Optional<2, int32_t> friendtype;  // FriendStatus
  Optional<3, std::string> friendname;
  Optional<4, int32_t> level;
  Optional<5, int32_t> rank;
  Optional<6, int32_t> status;  // PlayerOnlineStatus
  Optional<7, int32_t> portrait;
  Optional<8, int32_t> portraitframe;
  Optional<9, int64_t> lastlogin;
  Optional<10, int32_t> sendpointstat;     // FriendPointStat of the point for them
  Optional<11, int32_t> receivepointstat;  // FriendPointStat of the point from them
  Optional<12, HeroInfo> assistHero;       // the hero that they lend, if any
  Optional<13, int64_t> lastassist;        // when this player last borrowed it
  Optional<14, int32_t> duanlevel;         // their tier
  Optional<15, int32_t> duanscore;
  Optional<16, std::string> guildName;
  Optional<17, int64_t> guildid;  // 0 for none
  Undeclared undeclared;
};

}  // namespace vextor
