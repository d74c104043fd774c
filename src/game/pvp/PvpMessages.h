// Ranked real-time PVP: standing, matching, results and seasons. A "duan" is a tier, a PVPIntegralRuleTableData row.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/pvp/PvpEnums.h"
#include "game/pvp/PvpRecords.h"
#include "game/rewards/RewardRecords.h"
#include "game/room/RoomRecords.h"

namespace vextor {

/// Asks for the player's standing.
struct GameMessage_CGRequestMatchingInfo {
  static constexpr GameMessageDefine messageId{1119};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The player's standing, now and in the last season.
struct GameMessage_GCRequestMatchingInfoRET {
  static constexpr GameMessageDefine messageId{1120};
  Required<1, int32_t> result;
  Optional<2, MatchingInfo> matchinginfo;
  Optional<3, int32_t> last_duan;
  Optional<4, int32_t> max_duan;
  Optional<5, int32_t> season_status;
  Optional<6, int32_t> week_gold;         // PVP currency earned this week
  Optional<7, int64_t> server_starttime;  // when the game server opened
  Optional<8, int32_t> last_season_duan;
  Optional<9, int32_t> last_season_score;
  Undeclared undeclared;
};

/// Starts the search for an opponent.
struct GameMessage_CGFightMatching {
  static constexpr GameMessageDefine messageId{1635};
  Required<1, int32_t> mode;       // RoomMode
  Required<2, int32_t> matchtype;  // RoomMatchType
  Optional<3, vextor::MatchInfoList> MatchInfoList;
  Undeclared undeclared;
};

/// The search has begun.
struct GameMessage_GCFightMatchingRET {
  static constexpr GameMessageDefine messageId{1636};
  Required<1, int32_t> result;
  Optional<2, int32_t> waitsec;
  Optional<3, int32_t> mode;
  Optional<4, int32_t> matchtype;
  Undeclared undeclared;
};

/// Gives the search up.
struct GameMessage_CGFightMatchingCancel {
  static constexpr GameMessageDefine messageId{1637};
  Required<1, int32_t> mode;       // RoomMode
  Required<2, int32_t> matchtype;  // RoomMatchType
  Optional<3, vextor::MatchInfoList> MatchInfoList;
  Undeclared undeclared;
};

/// The search has ended.
struct GameMessage_GCFightMatchingCancelRET {
  static constexpr GameMessageDefine messageId{1638};
  Required<1, int32_t> result;
  Undeclared undeclared;
};

/// Never sent, whatever its name: a match comes unasked.
struct GameMessage_CGMatchingRET {
  static constexpr GameMessageDefine messageId{1443};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// An opponent is found: the room to enter and both sides.
struct GameMessage_GCMatchingRET {
  static constexpr GameMessageDefine messageId{1444};
  Optional<1, int32_t> result;
  Optional<2, int64_t> playerGuid;
  Optional<3, int64_t> roomGuid;
  Optional<4, int32_t> roomServerId;
  Repeated<5, PVPBattleInfo> pvpplayers;
  Undeclared undeclared;
};

/// Never sent: the result comes unasked.
struct GameMessage_CGPVPFightResult {
  static constexpr GameMessageDefine messageId{1803};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The result of a fight and the standing before and after. One for another room than the current is dropped.
struct GameMessage_GCPVPFightResultRET {
  static constexpr GameMessageDefine messageId{1804};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Optional<3, int32_t> succeed;  // BattleResult: 0 is a win
  Optional<4, int32_t> oldduan;
  Optional<5, int32_t> oldscore;
  Optional<6, int32_t> duanlevel;
  Optional<7, int32_t> duanscore;
  Optional<8, int32_t> continuewin;  // wins in a row
  Optional<9, int32_t> max_duan;
  Optional<10, int32_t> mode;
  Optional<11, int32_t> matchtype;
  Optional<12, int32_t> oldtoken;
  Optional<13, int64_t> roomGuid;
  Optional<14, int32_t> roomServerId;
  Optional<15, int32_t> weekgold;  // PVP currency earned this week, with this fight
  Undeclared undeclared;
};

// Seasons and history

/// Would ask for the new season. The client never sends it.
struct GameMessage_CGRequestNewSeason {
  static constexpr GameMessageDefine messageId{1121};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The player's standing in the new season.
struct GameMessage_GCRequestNewSeasonRET {
  static constexpr GameMessageDefine messageId{1122};
  Required<1, int32_t> result;
  Optional<2, MatchingInfo> matchinginfo;
  Undeclared undeclared;
};

/// The player has seen that a new season has begun.
struct GameMessage_CGConfirmNewSeason {
  static constexpr GameMessageDefine messageId{1123};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Acknowledges that.
struct GameMessage_GCConfirmNewSeasonRET {
  static constexpr GameMessageDefine messageId{1124};
  Required<1, int32_t> result;
  Undeclared undeclared;
};

/// A unit of a past fight.
struct PVPHeroRecord {
  Optional<1, int32_t> level;
  Optional<2, int32_t> star;
  Optional<3, int32_t> configid;  // a row of the hero table
  Undeclared undeclared;
};

/// A player of a past fight, with the team.
struct PVPFight {
  Optional<1, int64_t> playerguid;
  Optional<2, std::string> name;
  Optional<3, int32_t> level;
  Optional<4, int32_t> portrait;
  Optional<5, int32_t> portraitframe;
  Repeated<6, PVPHeroRecord> heroes;
  Optional<7, int32_t> duan;
  Optional<8, int32_t> score;
  Optional<9, std::string> worldname;
  Undeclared undeclared;
};

/// One past fight.
struct PVPRecord {
  Optional<1, int64_t> playerguid;
  Optional<2, int64_t> guid;
  Optional<3, int64_t> time;
  Optional<4, PVPFight> fightinfo;
  Optional<5, bool> victory;
  Undeclared undeclared;
};

/// Past fights.
struct PVPRecordList {
  Repeated<1, PVPRecord> records;
  Undeclared undeclared;
};

/// Asks for the player's past fights.
struct GameMessage_CGPVPGetRecord {
  static constexpr GameMessageDefine messageId{1805};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The past fights, kept for the scripted pages.
struct GameMessage_GCPVPGetRecordRET {
  static constexpr GameMessageDefine messageId{1806};
  Optional<1, int32_t> result;
  Repeated<2, PVPRecordList> recordlist;
  Undeclared undeclared;
};

// Known to the server, not used by the client

/// Joins the matching, without mode or type.
struct GameMessage_CGJoinMatching {
  static constexpr GameMessageDefine messageId{1439};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// Whether it was joined.
struct GameMessage_GCJoinMatchingRET {
  static constexpr GameMessageDefine messageId{1440};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Leaves that matching.
struct GameMessage_CGLeaveMatching {
  static constexpr GameMessageDefine messageId{1441};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// Whether it was left.
struct GameMessage_GCLeaveMatchingRET {
  static constexpr GameMessageDefine messageId{1442};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

MessageFamily PvpMessages();

}  // namespace vextor
