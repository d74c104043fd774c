// A player's standing in real-time PVP.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

/// A player as the matching knows them. The client only keeps it for the scripted pages.
struct MatchingInfo {
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> playerlevel;
  Optional<3, int32_t> duanlevel;    // the tier, a PVPIntegralRuleTableData row
  Optional<4, int32_t> duanscore;    // within that tier
  Optional<5, int32_t> continuewin;  // wins in a row
  Optional<6, int32_t> portrait;
  Optional<7, int32_t> portraitframe;
  Optional<8, std::string> charname;
  Optional<9, int64_t> startTime;
  Optional<10, int32_t> randomSec;
  Optional<11, int32_t> win;
  Optional<12, int32_t> lose;
  Optional<13, int32_t> worldid;  // the player's game server
  Optional<14, std::string> worldname;
  Optional<15, int32_t> accountType;
  Optional<16, std::string> guildName;
  Optional<17, Zigzag64> lastseasontime;
  Optional<18, int64_t> enemyguid;
  Optional<19, int32_t> mainleaderheroid;
  Undeclared undeclared;
};

/// Players waiting for a match. The client never fills it.
struct MatchInfoList {
  Repeated<1, MatchingInfo> matchinfolist;
  Optional<2, int64_t> serverstarttime;
  Undeclared undeclared;
};

}  // namespace vextor
