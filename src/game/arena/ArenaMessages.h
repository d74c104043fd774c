// The messages of arena.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/arena/ArenaEnums.h"
#include "game/bag/ItemRecords.h"
#include "game/bag/RewardRecords.h"
#include "game/room/RoomRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

struct GameMessage_CGPVCGetBaseInfo {
  static constexpr GameMessageDefine messageId{1601};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct PVCDefense {
  Optional<2, std::string> name;
  Optional<3, int32_t> level;
  Optional<4, int32_t> score;
  Optional<5, int32_t> duan;
  Optional<6, int64_t> guid;
  Optional<7, int32_t> portrait;
  Optional<9, int32_t> portraitframe;
  Optional<10, bool> robot;
  Optional<11, RobotInfo> robotinfo;
  Optional<12, TeamDetailInfo> team_detail;
  Optional<13, int32_t> version;
  Undeclared undeclared;
};

struct GameMessage_GCPVCGetBaseInfoRET {
  static constexpr GameMessageDefine messageId{1602};
  Optional<1, int32_t> result;
  Optional<2, PVCDefense> defense;
  Optional<3, int32_t> daily_kill;
  Optional<4, TeamInfo> team_info;
  Optional<5, TeamInfo> team_info_defense;
  Optional<6, int32_t> isreward;
  Optional<7, int32_t> isfighting;
  Undeclared undeclared;
};

struct GameMessage_CGPVCGetDetailInfo {
  static constexpr GameMessageDefine messageId{1603};
  Optional<1, int32_t> duan;
  Optional<2, int64_t> playerGuid;
  Undeclared undeclared;
};

struct PVCEnemy {
  Optional<2, int64_t> guid;
  Optional<3, std::string> name;
  Optional<4, int32_t> level;
  Optional<5, int32_t> score;
  Optional<6, int32_t> duan;
  Optional<7, int32_t> portrait;
  Optional<8, int32_t> portraitframe;
  Optional<9, bool> victory;
  Optional<10, bool> robot;
  Optional<11, RobotInfo> robotinfo;
  Optional<12, TeamDetailInfo> team_detail;
  Undeclared undeclared;
};

struct PVCEnemyList {
  Repeated<1, PVCEnemy> enemylist;
  Undeclared undeclared;
};

struct PVC_BOX_INFO {
  Optional<1, int32_t> boxid;
  Optional<2, int32_t> rewardid;
  Optional<3, int32_t> status;
  Optional<4, int32_t> rewardmailid;
  Undeclared undeclared;
};

struct PVC_REWARD_BOX {
  Repeated<1, PVC_BOX_INFO> boxlist;
  Undeclared undeclared;
};

struct GameMessage_GCPVCGetDetailInfoRET {
  static constexpr GameMessageDefine messageId{1604};
  Optional<1, int32_t> result;
  Optional<2, PVCDefense> playerdefense;
  Optional<3, PVCEnemyList> enemylist;
  Optional<4, int32_t> daily_kill;
  Optional<5, int32_t> win;
  Optional<6, int32_t> lose;
  Optional<7, bool> isallreward;
  Optional<8, PVC_REWARD_BOX> boxinfo;
  Optional<9, int64_t> refreshenemycd;
  Optional<10, TeamInfo> team_info;
  Optional<11, int32_t> isreward;
  Repeated<12, itemInfo> items;
  Optional<13, int32_t> isfighting;
  Undeclared undeclared;
};

struct GameMessage_CGPVCChangeDefenseTeam {
  static constexpr GameMessageDefine messageId{1605};
  Optional<1, TeamInfo> team_info_defense;
  Undeclared undeclared;
};

struct GameMessage_GCPVCChangeDefenseTeamRET {
  static constexpr GameMessageDefine messageId{1606};
  Optional<1, int32_t> result;
  Optional<4, TeamInfo> team_info_defense;
  Undeclared undeclared;
};

struct GameMessage_CGPVCFight {
  static constexpr GameMessageDefine messageId{1607};
  Optional<1, TeamHeroData> teamherodata;
  Optional<2, int64_t> enemyguid;
  Optional<3, int32_t> enemyduan;
  Optional<4, bool> revenge;
  Optional<5, int64_t> revengeguid;
  Undeclared undeclared;
};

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

struct GameMessage_CGPVCFightResult {
  static constexpr GameMessageDefine messageId{1609};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCPVCFightResultRET {
  static constexpr GameMessageDefine messageId{1610};
  Optional<1, int32_t> result;
  Optional<2, int32_t> daily_kill;
  Optional<6, PVCEnemy> enemy;
  Optional<7, int32_t> win;
  Optional<8, int32_t> lose;
  Optional<9, int64_t> playerGuid;
  Optional<10, int64_t> enemyGuid;
  Optional<11, int32_t> succeed;
  Optional<12, int32_t> score;
  Optional<13, bool> revenge;
  Optional<14, int32_t> duan;
  Optional<15, int32_t> oldscore;
  Optional<16, int32_t> oldduan;
  Optional<17, int64_t> revengeguid;
  Undeclared undeclared;
};

struct GameMessage_CGPVCChangeEnemy {
  static constexpr GameMessageDefine messageId{1611};
  Optional<1, int32_t> duan;
  Optional<2, int64_t> playerGuid;
  Undeclared undeclared;
};

struct GameMessage_GCPVCChangeEnemyRET {
  static constexpr GameMessageDefine messageId{1612};
  Optional<1, int32_t> result;
  Optional<2, PVCEnemyList> enemylist;
  Optional<11, int64_t> refreshenemycd;
  Undeclared undeclared;
};

struct GameMessage_CGPVCRewardDailyKill {
  static constexpr GameMessageDefine messageId{1613};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCPVCRewardDailyKillRET {
  static constexpr GameMessageDefine messageId{1614};
  Optional<1, int32_t> result;
  Optional<2, int32_t> daily_kill;
  Optional<3, int32_t> isreward;
  Optional<5, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGPVCGetTrainInfo {
  static constexpr GameMessageDefine messageId{1615};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct TrainEnemy {
  Optional<1, std::string> name;
  Optional<2, int32_t> level;
  Optional<3, int32_t> portrait;
  Optional<4, int32_t> portraitframe;
  Optional<5, RobotInfo> robotinfo;
  Undeclared undeclared;
};

struct PVCTrain {
  Optional<1, int32_t> trainid;
  Optional<2, int32_t> win;
  Optional<3, int32_t> lose;
  Optional<5, int32_t> difficult;
  Optional<6, int64_t> resetTime;
  Optional<7, int32_t> unlock;
  Optional<8, TrainEnemy> enemy;
  Optional<9, TeamDetailInfo> team_detail;
  Undeclared undeclared;
};

struct PVCTrainList {
  Repeated<1, PVCTrain> TrainInfoList;
  Undeclared undeclared;
};

struct GameMessage_GCPVCGetTrainInfoRET {
  static constexpr GameMessageDefine messageId{1616};
  Optional<1, int32_t> result;
  Optional<2, PVCTrainList> TrainInfo;
  Optional<6, TeamInfo> team_info;
  Undeclared undeclared;
};

struct GameMessage_CGPVCTrainFight {
  static constexpr GameMessageDefine messageId{1617};
  Optional<1, int32_t> trainid;
  Optional<2, TeamHeroData> teamherodata;
  Undeclared undeclared;
};

struct GameMessage_GCPVCTrainFightRET {
  static constexpr GameMessageDefine messageId{1618};
  Optional<1, int32_t> result;
  Optional<2, int32_t> trainid;
  Optional<3, int32_t> difficult;
  Optional<5, int64_t> playerGuid;
  Optional<6, int64_t> roomGuid;
  Optional<7, int32_t> roomServerId;
  Repeated<8, itemInfo> items;
  Undeclared undeclared;
};

struct GameMessage_CGPVCTrainFightResult {
  static constexpr GameMessageDefine messageId{1619};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCPVCTrainFightResultRET {
  static constexpr GameMessageDefine messageId{1620};
  Optional<1, int32_t> result;
  Optional<2, int32_t> trainid;
  Optional<3, rewardsdata> rewards;
  Optional<5, int32_t> win;
  Optional<6, int32_t> lose;
  Optional<7, int32_t> succeed;
  Undeclared undeclared;
};

struct GameMessage_CGPVCGetBoxReward {
  static constexpr GameMessageDefine messageId{1621};
  Optional<1, int32_t> boxid;
  Undeclared undeclared;
};

struct GameMessage_GCPVCGetBoxRewardRET {
  static constexpr GameMessageDefine messageId{1622};
  Optional<1, int32_t> result;
  Optional<3, rewardsdata> rewards;
  Optional<8, PVC_REWARD_BOX> boxlistinfo;
  Undeclared undeclared;
};

struct GameMessage_CGPVCGetAllReward {
  static constexpr GameMessageDefine messageId{1625};
  Optional<1, int32_t> opttype;
  Optional<2, int32_t> duan;
  Optional<3, int64_t> playerGuid;
  Undeclared undeclared;
};

struct GameMessage_GCPVCGetAllRewardRET {
  static constexpr GameMessageDefine messageId{1626};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Optional<3, bool> isallreward;
  Optional<4, PVC_REWARD_BOX> boxlistinfo;
  Optional<6, int32_t> opttype;
  Optional<7, PVCEnemyList> enemylist;
  Undeclared undeclared;
};

struct GameMessage_CGPVCGetAllRewardInfo {
  static constexpr GameMessageDefine messageId{1627};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCPVCGetAllRewardInfoRET {
  static constexpr GameMessageDefine messageId{1628};
  Optional<1, int32_t> result;
  Optional<7, bool> isallreward;
  Optional<8, PVC_REWARD_BOX> boxlistinfo;
  Undeclared undeclared;
};

struct GameMessage_CGPVCGetEnemyDetail {
  static constexpr GameMessageDefine messageId{1749};
  Optional<1, int64_t> enemyguid;
  Optional<2, int32_t> enemyduan;
  Optional<4, bool> revenge;
  Optional<5, int64_t> revengeguid;
  Undeclared undeclared;
};

struct GameMessage_GCPVCGetEnemyDetailRET {
  static constexpr GameMessageDefine messageId{1750};
  Optional<1, int32_t> result;
  Optional<2, PVCDefense> enemydefense;
  Optional<3, int64_t> enemyguid;
  Optional<4, bool> revenge;
  Undeclared undeclared;
};

struct GameMessage_CGPVCGetRecord {
  static constexpr GameMessageDefine messageId{1751};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct PVCHeroRecord {
  Optional<4, int32_t> level;
  Optional<5, int32_t> star;
  Optional<6, int32_t> configid;
  Undeclared undeclared;
};

struct PVCAttack {
  Optional<1, int64_t> playerguid;
  Optional<3, std::string> name;
  Optional<4, int32_t> level;
  Optional<5, int32_t> score;
  Optional<6, int32_t> portrait;
  Optional<7, int32_t> portraitframe;
  Optional<8, bool> victory;
  Repeated<9, PVCHeroRecord> heroes;
  Optional<10, int32_t> duan;
  Undeclared undeclared;
};

struct PVCRecord {
  Optional<1, int64_t> playerguid;
  Optional<2, int64_t> guid;
  Optional<4, int32_t> revenge;
  Optional<8, int64_t> time;
  Optional<9, PVCAttack> attackinfo;
  Undeclared undeclared;
};

struct PVCRecordList {
  Repeated<9, PVCRecord> records;
  Undeclared undeclared;
};

struct GameMessage_GCPVCGetRecordRET {
  static constexpr GameMessageDefine messageId{1752};
  Optional<1, int32_t> result;
  Optional<2, PVCRecordList> recordlist;
  Undeclared undeclared;
};

MessageFamily ArenaMessages();

}  // namespace vextor
