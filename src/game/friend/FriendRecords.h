// The protocol's records of friend.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/hero/HeroRecords.h"

namespace vextor {

struct FriendInfo {
  Optional<1, int64_t> guid;
  Optional<2, int32_t> friendtype;
  Optional<3, std::string> friendname;
  Optional<4, int32_t> level;
  Optional<5, int32_t> rank;
  Optional<6, int32_t> status;
  Optional<7, int32_t> portrait;
  Optional<8, int32_t> portraitframe;
  Optional<9, int64_t> lastlogin;
  Optional<10, int32_t> sendpointstat;
  Optional<11, int32_t> receivepointstat;
  Optional<12, HeroInfo> assistHero;
  Optional<13, int64_t> lastassist;
  Optional<14, int32_t> duanlevel;
  Optional<15, int32_t> duanscore;
  Optional<16, std::string> guildName;
  Optional<17, int64_t> guildid;
  Undeclared undeclared;
};

}  // namespace vextor
