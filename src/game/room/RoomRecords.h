// The players of a battle on a room server.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/battle/BattleEnums.h"
#include "game/team/TeamRecords.h"

namespace vextor {

/// The team of a computer opponent, by 32-bit ids.
struct RobotInfo {
  Optional<3, int32_t> leader;
  Optional<4, int32_t> godbeast;
  Repeated<5, int32_t> heroes;
  Undeclared undeclared;
};

/// A player's standing in real-time PVP.
struct PVPInfo {
  Optional<4, int32_t> score;
  Optional<5, int32_t> duan;  // the tier
  Optional<8, bool> robot;    // not a person
  Optional<9, RobotInfo> robotinfo;
  Undeclared undeclared;
};

/// One player of a battle, with the team.
struct BattlePlayerInfo {
  Optional<1, int64_t> guid;     // 0 or less for an empty place
  Optional<2, int32_t> worldid;  // the player's game server
  Optional<3, std::string> worldname;
  Optional<4, int32_t> level;
  Optional<5, int32_t> portrait;
  Optional<6, int32_t> portraitframe;
  Optional<7, int32_t> accountType;  // the account's access level
  Optional<8, std::string> playername;
  Optional<9, std::string> guildName;
  Optional<10, TeamDetailInfo> team_detail;
  Optional<11, int64_t> guild_guid;
  Optional<14, bool> isLeave;  // has left
  Optional<15, PVPInfo> pvpinfo;
  Optional<16, int32_t> mainleaderheroid;
  Optional<17, int32_t> matchingtime;
  Undeclared undeclared;
};

/// One side of a PVP battle; its first player is the one shown.
struct PVPBattleInfo {
  Optional<1, TeamSide> teamside;
  Repeated<2, BattlePlayerInfo> battlePlayers;
  Undeclared undeclared;
};

}  // namespace vextor
