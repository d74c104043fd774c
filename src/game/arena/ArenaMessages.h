// The arena ("PVC"), where a player attacks the stored teams of others in a challenge of several fights. A "duan" is a
// tier, a PVCClassTableData row; a score is arena points.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/arena/ArenaEnums.h"
#include "game/bag/ItemRecords.h"
#include "game/rewards/RewardRecords.h"
#include "game/room/RoomRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

/// A player's standing and the team that defends it.
struct PVCDefense {
  Optional<2, std::string> name;
  Optional<3, int32_t> level;
  Optional<4, int32_t> score;
  Optional<5, int32_t> duan;
  Optional<6, int64_t> guid;
  Optional<7, int32_t> portrait;
  Optional<9, int32_t> portraitframe;
  Optional<10, bool> robot;  // not a person
  Optional<11, RobotInfo> robotinfo;
  Optional<12, TeamDetailInfo> team_detail;
  Optional<13, int32_t> version;
  Undeclared undeclared;
};

/// Asks for the arena's front page.
struct GameMessage_CGPVCGetBaseInfo {
  static constexpr GameMessageDefine messageId{1601};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The player's standing and teams.
struct GameMessage_GCPVCGetBaseInfoRET {
  static constexpr GameMessageDefine messageId{1602};
  Optional<1, int32_t> result;
  Optional<2, PVCDefense> defense;
  Optional<3, int32_t> daily_kill;  // today's, against "pvc_honor_reward_count"
  Optional<4, TeamInfo> team_info;  // the attackers
  Optional<5, TeamInfo> team_info_defense;
  Optional<6, int32_t> isreward;    // pvcrewardbox
  Optional<7, int32_t> isfighting;  // 1 while a challenge is under way
  Undeclared undeclared;
};

/// Stores a new defence team.
struct GameMessage_CGPVCChangeDefenseTeam {
  static constexpr GameMessageDefine messageId{1605};
  Optional<1, TeamInfo> team_info_defense;
  Undeclared undeclared;
};

/// The defence team as stored.
struct GameMessage_GCPVCChangeDefenseTeamRET {
  static constexpr GameMessageDefine messageId{1606};
  Optional<1, int32_t> result;
  Optional<4, TeamInfo> team_info_defense;
  Undeclared undeclared;
};

// The challenge

/// An opponent on offer.
struct PVCEnemy {
  Optional<2, int64_t> guid;
  Optional<3, std::string> name;
  Optional<4, int32_t> level;
  Optional<5, int32_t> score;
  Optional<6, int32_t> duan;
  Optional<7, int32_t> portrait;
  Optional<8, int32_t> portraitframe;
  Optional<9, bool> victory;  // already beaten
  Optional<10, bool> robot;
  Optional<11, RobotInfo> robotinfo;
  Optional<12, TeamDetailInfo> team_detail;
  Undeclared undeclared;
};

/// The opponents of the challenge.
struct PVCEnemyList {
  Repeated<1, PVCEnemy> enemylist;
  Undeclared undeclared;
};

/// A reward box of the challenge.
struct PVC_BOX_INFO {
  Optional<1, int32_t> boxid;
  Optional<2, int32_t> rewardid;  // a DropBoxTableData row
  Optional<3, int32_t> status;    // 0 locked, 1 earned, 2 claimed
  Optional<4, int32_t> rewardmailid;
  Undeclared undeclared;
};

/// The challenge's boxes; the first three are shown.
struct PVC_REWARD_BOX {
  Repeated<1, PVC_BOX_INFO> boxlist;
  Undeclared undeclared;
};

/// Asks for the state of the challenge. It is sent empty.
struct GameMessage_CGPVCGetDetailInfo {
  static constexpr GameMessageDefine messageId{1603};
  static constexpr bool spends = true;
  Optional<1, int32_t> duan;
  Optional<2, int64_t> playerGuid;
  Undeclared undeclared;
};

/// The state of the challenge.
struct GameMessage_GCPVCGetDetailInfoRET {
  static constexpr GameMessageDefine messageId{1604};
  Optional<1, int32_t> result;
  Optional<2, PVCDefense> playerdefense;
  Optional<3, PVCEnemyList> enemylist;
  Optional<4, int32_t> daily_kill;
  Optional<5, int32_t> win;   // it ends at "pvc_wrestle_round_win"
  Optional<6, int32_t> lose;  // or at "pvc_wrestle_round_lose"
  Optional<7, bool> isallreward;
  Optional<8, PVC_REWARD_BOX> boxinfo;
  Optional<9, int64_t> refreshenemycd;  // the time from which opponents can be changed
  Optional<10, TeamInfo> team_info;
  Optional<11, int32_t> isreward;    // pvcrewardbox
  Repeated<12, itemInfo> items;      // new totals
  Optional<13, int32_t> isfighting;  // 1 while a challenge is under way
  Undeclared undeclared;
};

/// Asks for other opponents. It is sent empty.
struct GameMessage_CGPVCChangeEnemy {
  static constexpr GameMessageDefine messageId{1611};
  static constexpr bool spends = true;
  Optional<1, int32_t> duan;
  Optional<2, int64_t> playerGuid;
  Undeclared undeclared;
};

/// The new opponents.
struct GameMessage_GCPVCChangeEnemyRET {
  static constexpr GameMessageDefine messageId{1612};
  Optional<1, int32_t> result;
  Optional<2, PVCEnemyList> enemylist;
  Optional<11, int64_t> refreshenemycd;  // the time from which they can be changed again
  Undeclared undeclared;
};

/// Asks for an opponent's team.
struct GameMessage_CGPVCGetEnemyDetail {
  static constexpr GameMessageDefine messageId{1749};
  Optional<1, int64_t> enemyguid;
  Optional<2, int32_t> enemyduan;
  Optional<4, bool> revenge;
  Optional<5, int64_t> revengeguid;  // the PVCRecord to avenge
  Undeclared undeclared;
};

/// The opponent's standing and team.
struct GameMessage_GCPVCGetEnemyDetailRET {
  static constexpr GameMessageDefine messageId{1750};
  Optional<1, int32_t> result;
  Optional<2, PVCDefense> enemydefense;
  Optional<3, int64_t> enemyguid;
  Optional<4, bool> revenge;
  Undeclared undeclared;
};

/// Attacks an opponent.
struct GameMessage_CGPVCFight {
  static constexpr GameMessageDefine messageId{1607};
  static constexpr bool spends = true;
  Optional<1, TeamHeroData> teamherodata;
  Optional<2, int64_t> enemyguid;
  Optional<3, int32_t> enemyduan;
  Optional<4, bool> revenge;
  Optional<5, int64_t> revengeguid;  // the PVCRecord to avenge
  Undeclared undeclared;
};

/// The room in which the fight runs.
struct GameMessage_GCPVCFightRET {
  static constexpr GameMessageDefine messageId{1608};
  Optional<1, int32_t> result;
  Optional<2, int64_t> playerGuid;
  Optional<3, int64_t> roomGuid;
  Optional<4, int32_t> roomServerId;
  Optional<6, bool> revenge;
  Optional<7, int64_t> revengeguid;
  Undeclared undeclared;
};

/// Never sent: the result comes unasked.
struct GameMessage_CGPVCFightResult {
  static constexpr GameMessageDefine messageId{1609};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The result of a fight and the standing before and after.
struct GameMessage_GCPVCFightResultRET {
  static constexpr GameMessageDefine messageId{1610};
  Optional<1, int32_t> result;
  Optional<2, int32_t> daily_kill;
  Optional<6, PVCEnemy> enemy;
  Optional<7, int32_t> win;
  Optional<8, int32_t> lose;
  Optional<9, int64_t> playerGuid;
  Optional<10, int64_t> enemyGuid;
  Optional<11, int32_t> succeed;  // BattleResult: 0 is a win
  Optional<12, int32_t> score;
  Optional<13, bool> revenge;
  Optional<14, int32_t> duan;
  Optional<15, int32_t> oldscore;
  Optional<16, int32_t> oldduan;
  Optional<17, int64_t> revengeguid;
  Undeclared undeclared;
};

// Rewards

/// Claims the reward for the day's kills.
struct GameMessage_CGPVCRewardDailyKill {
  static constexpr GameMessageDefine messageId{1613};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The kill reward.
struct GameMessage_GCPVCRewardDailyKillRET {
  static constexpr GameMessageDefine messageId{1614};
  Optional<1, int32_t> result;
  Optional<2, int32_t> daily_kill;
  Optional<3, int32_t> isreward;  // pvcrewardbox
  Optional<5, rewardsdata> rewards;
  Undeclared undeclared;
};

/// Claims a box of the challenge.
struct GameMessage_CGPVCGetBoxReward {
  static constexpr GameMessageDefine messageId{1621};
  Optional<1, int32_t> boxid;
  Undeclared undeclared;
};

/// What the box held, and all boxes afterwards.
struct GameMessage_GCPVCGetBoxRewardRET {
  static constexpr GameMessageDefine messageId{1622};
  Optional<1, int32_t> result;
  Optional<3, rewardsdata> rewards;
  Optional<8, PVC_REWARD_BOX> boxlistinfo;
  Undeclared undeclared;
};

/// Asks for the state of the boxes.
struct GameMessage_CGPVCGetAllRewardInfo {
  static constexpr GameMessageDefine messageId{1627};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The state of the boxes.
struct GameMessage_GCPVCGetAllRewardInfoRET {
  static constexpr GameMessageDefine messageId{1628};
  Optional<1, int32_t> result;
  Optional<7, bool> isallreward;
  Optional<8, PVC_REWARD_BOX> boxlistinfo;
  Undeclared undeclared;
};

/// Ends the challenge, finished or not, and collects what it earned.
struct GameMessage_CGPVCGetAllReward {
  static constexpr GameMessageDefine messageId{1625};
  Optional<1, int32_t> opttype;  // always 0
  Optional<2, int32_t> duan;
  Optional<3, int64_t> playerGuid;
  Undeclared undeclared;
};

/// What the challenge earned.
struct GameMessage_GCPVCGetAllRewardRET {
  static constexpr GameMessageDefine messageId{1626};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;  // only the normal ones count
  Optional<3, bool> isallreward;
  Optional<4, PVC_REWARD_BOX> boxlistinfo;
  Optional<6, int32_t> opttype;
  Optional<7, PVCEnemyList> enemylist;
  Undeclared undeclared;
};

// Attacks on the player

/// A unit of an attacking team.
struct PVCHeroRecord {
  Optional<4, int32_t> level;
  Optional<5, int32_t> star;
  Optional<6, int32_t> configid;  // a row of the hero table; 0 for an empty place
  Undeclared undeclared;
};

/// Who attacked, and with whom.
struct PVCAttack {
  Optional<1, int64_t> playerguid;
  Optional<3, std::string> name;
  Optional<4, int32_t> level;
  Optional<5, int32_t> score;
  Optional<6, int32_t> portrait;
  Optional<7, int32_t> portraitframe;
  Optional<8, bool> victory;
  Repeated<9, PVCHeroRecord> heroes;  // leader, guardian beast, four heroes
  Optional<10, int32_t> duan;
  Undeclared undeclared;
};

/// One attack on the player's defence.
struct PVCRecord {
  Optional<1, int64_t> playerguid;
  Optional<2, int64_t> guid;     // names it in a revenge
  Optional<4, int32_t> revenge;  // RevengeStatus
  Optional<8, int64_t> time;
  Optional<9, PVCAttack> attackinfo;
  Undeclared undeclared;
};

/// The attacks, in the order to show them.
struct PVCRecordList {
  Repeated<9, PVCRecord> records;
  Undeclared undeclared;
};

/// Asks for the attacks on the player.
struct GameMessage_CGPVCGetRecord {
  static constexpr GameMessageDefine messageId{1751};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The attacks on the player.
struct GameMessage_GCPVCGetRecordRET {
  static constexpr GameMessageDefine messageId{1752};
  Optional<1, int32_t> result;
  Optional<2, PVCRecordList> recordlist;
  Undeclared undeclared;
};

// Training against coaches

/// How a coach is presented.
struct TrainEnemy {
  Optional<1, std::string> name;
  Optional<2, int32_t> level;
  Optional<3, int32_t> portrait;
  Optional<4, int32_t> portraitframe;
  Optional<5, RobotInfo> robotinfo;
  Undeclared undeclared;
};

/// The player's series against one coach.
struct PVCTrain {
  Optional<1, int32_t> trainid;  // a PVCTrainTableData row
  Optional<2, int32_t> win;
  Optional<3, int32_t> lose;
  Optional<5, int32_t> difficult;  // the stage of difficulty, from 0
  Optional<6, int64_t> resetTime;  // from when the coach can be fought again
  Optional<7, int32_t> unlock;     // 1 unlocked
  Optional<8, TrainEnemy> enemy;
  Optional<9, TeamDetailInfo> team_detail;
  Undeclared undeclared;
};

/// The coaches, in the order to show them.
struct PVCTrainList {
  Repeated<1, PVCTrain> TrainInfoList;
  Undeclared undeclared;
};

/// Asks for the coaches.
struct GameMessage_CGPVCGetTrainInfo {
  static constexpr GameMessageDefine messageId{1615};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The coaches and the player's training team.
struct GameMessage_GCPVCGetTrainInfoRET {
  static constexpr GameMessageDefine messageId{1616};
  Optional<1, int32_t> result;
  Optional<2, PVCTrainList> TrainInfo;
  Optional<6, TeamInfo> team_info;
  Undeclared undeclared;
};

/// Starts a fight against a coach.
struct GameMessage_CGPVCTrainFight {
  static constexpr GameMessageDefine messageId{1617};
  static constexpr bool spends = true;
  Optional<1, int32_t> trainid;
  Optional<2, TeamHeroData> teamherodata;
  Undeclared undeclared;
};

/// The room in which the training runs.
struct GameMessage_GCPVCTrainFightRET {
  static constexpr GameMessageDefine messageId{1618};
  Optional<1, int32_t> result;
  Optional<2, int32_t> trainid;
  Optional<3, int32_t> difficult;
  Optional<5, int64_t> playerGuid;
  Optional<6, int64_t> roomGuid;
  Optional<7, int32_t> roomServerId;
  Repeated<8, itemInfo> items;  // new totals
  Undeclared undeclared;
};

/// Asks for the result, which also comes unasked. Only scripts send it.
struct GameMessage_CGPVCTrainFightResult {
  static constexpr GameMessageDefine messageId{1619};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The result of a training fight.
struct GameMessage_GCPVCTrainFightResultRET {
  static constexpr GameMessageDefine messageId{1620};
  Optional<1, int32_t> result;
  Optional<2, int32_t> trainid;
  Optional<3, rewardsdata> rewards;
  Optional<5, int32_t> win;
  Optional<6, int32_t> lose;
  Optional<7, int32_t> succeed;  // BattleResult: 0 is a win
  Undeclared undeclared;
};

MessageFamily ArenaMessages();

}  // namespace vextor
