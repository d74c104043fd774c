// The messages of tower.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/bag/RewardRecords.h"
#include "game/team/TeamRecords.h"
#include "game/tower/TowerEnums.h"

namespace vextor {

struct GameMessage_CGGetInfiniteTowerInfo {
  static constexpr GameMessageDefine messageId{1519};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

struct hireHero {
  Optional<1, int32_t> heroid;
  Optional<2, int32_t> hiretimes;
  Undeclared undeclared;
};

struct VipReward {
  Optional<1, int32_t> stage;
  Optional<2, int32_t> status;
  Undeclared undeclared;
};

struct VipRewardList {
  Repeated<1, VipReward> rewardlist;
  Undeclared undeclared;
};

struct GameMessage_GCGetInfiniteTowerInfoRET {
  static constexpr GameMessageDefine messageId{1520};
  Optional<1, int32_t> result;
  Optional<2, int32_t> easy_stage;
  Optional<3, int32_t> hard_stage;
  Repeated<4, hireHero> hirelist;
  Optional<5, VipRewardList> viprewardlist;
  Undeclared undeclared;
};

struct GameMessage_CGFightInfiniteTower {
  static constexpr GameMessageDefine messageId{1521};
  Optional<1, int32_t> difficulty;
  Optional<4, TeamHeroData> teamherodata;
  Undeclared undeclared;
};

struct GameMessage_GCFightInfiniteTowerRET {
  static constexpr GameMessageDefine messageId{1522};
  Optional<1, int32_t> result;
  Optional<2, int32_t> easy_stage;
  Optional<3, int32_t> hard_stage;
  Repeated<4, hireHero> hirelist;
  Optional<5, int32_t> difficulty;
  Optional<6, int64_t> roomguid;
  Optional<7, int32_t> room_server_id;
  Undeclared undeclared;
};

struct GameMessage_CGGetInfiniteTowerStatistics {
  static constexpr GameMessageDefine messageId{1523};
  Optional<1, int32_t> stage;
  Undeclared undeclared;
};

struct useHero {
  Optional<1, int32_t> heroid;
  Optional<2, int32_t> usetimes;
  Undeclared undeclared;
};

struct GameMessage_GCGetInfiniteTowerStatisticsRET {
  static constexpr GameMessageDefine messageId{1524};
  Optional<1, int32_t> result;
  Repeated<2, useHero> statistics;
  Optional<3, int32_t> stage;
  Optional<4, int32_t> totalusenum;
  Undeclared undeclared;
};

struct GameMessage_CGInfiniteTowerFightResult {
  static constexpr GameMessageDefine messageId{1525};
  Optional<1, int32_t> stage;
  Undeclared undeclared;
};

struct GameMessage_GCInfiniteTowerFightResultRET {
  static constexpr GameMessageDefine messageId{1526};
  Optional<1, int32_t> result;
  Optional<2, int32_t> succeed;
  Optional<3, rewardsdata> rewards;
  Optional<4, HeroAttrInfo> heroattrinfo;
  Optional<5, int32_t> difficulty;
  Undeclared undeclared;
};

struct GameMessage_CGGetSearchGodsInfo {
  static constexpr GameMessageDefine messageId{1781};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_GCGetSearchGodsInfoRET {
  static constexpr GameMessageDefine messageId{1782};
  Optional<1, int32_t> result;
  Optional<2, int32_t> mapid;
  Optional<3, int32_t> sglevelid;
  Optional<4, int32_t> passid;
  Repeated<5, int64_t> restingheroes;
  Undeclared undeclared;
};

struct GameMessage_CGSearchGodsCtrl {
  static constexpr GameMessageDefine messageId{1783};
  Required<1, int32_t> cmd;
  Undeclared undeclared;
};

struct GameMessage_GCSearchGodsCtrlRET {
  static constexpr GameMessageDefine messageId{1784};
  Required<1, int32_t> result;
  Optional<2, int32_t> data;
  Repeated<3, itemInfo> items;
  Undeclared undeclared;
};

struct GameMessage_CGFightSearchGods {
  static constexpr GameMessageDefine messageId{1785};
  Optional<1, int32_t> levelid;
  Optional<2, TeamHeroData> teamherodata;
  Undeclared undeclared;
};

struct GameMessage_GCFightSearchGodsRET {
  static constexpr GameMessageDefine messageId{1786};
  Optional<1, int32_t> result;
  Optional<2, int64_t> roomguid;
  Optional<3, int32_t> room_server_id;
  Undeclared undeclared;
};

struct GameMessage_CGSearchGodsFightResult {
  static constexpr GameMessageDefine messageId{1787};
  Optional<1, int32_t> sglevelid;
  Undeclared undeclared;
};

struct GameMessage_GCSearchGodsFightResultRET {
  static constexpr GameMessageDefine messageId{1788};
  Optional<1, int32_t> result;
  Optional<2, int32_t> succeed;
  Optional<3, rewardsdata> rewards;
  Optional<4, int32_t> nextsglevel;
  Optional<5, HeroAttrInfo> heroattrinfo;
  Optional<6, int32_t> curstate;
  Optional<7, int32_t> maxstage;
  Repeated<8, int64_t> restingheroes;
  Undeclared undeclared;
};

struct GameMessage_CGRequireInfiniteTowerVipReward {
  static constexpr GameMessageDefine messageId{1887};
  Required<1, int32_t> stage;
  Undeclared undeclared;
};

struct GameMessage_GCIRequireInfiniteTowerVipRewardRet {
  static constexpr GameMessageDefine messageId{1888};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Optional<5, VipRewardList> viprewardlist;
  Undeclared undeclared;
};

struct useHeroStatistics {
  Repeated<1, useHero> statistics;
  Optional<2, int32_t> stage;
  Optional<3, int32_t> total;
  Undeclared undeclared;
};

MessageFamily TowerMessages();

}  // namespace vextor
