// The messages of gacha.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/RewardRecords.h"
#include "game/gacha/GachaEnums.h"
#include "game/hero/HeroRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

struct GameMessage_CGRequestGachaRecord {
  static constexpr GameMessageDefine messageId{1505};
  Optional<1, int32_t> start;
  Optional<2, int32_t> end;
  Undeclared undeclared;
};

struct GachaRecord {
  Optional<1, int32_t> costid;
  Optional<2, int32_t> costnum;
  Optional<3, std::string> gachadata;
  Optional<4, std::string> gachatime;
  Undeclared undeclared;
};

struct GameMessage_GCRequestGachaRecordRET {
  static constexpr GameMessageDefine messageId{1506};
  Optional<1, int32_t> result;
  Repeated<2, vextor::GachaRecord> GachaRecord;
  Undeclared undeclared;
};

struct GameMessage_CGRequestGacha {
  static constexpr GameMessageDefine messageId{1507};
  Optional<1, int32_t> gachaid;
  Optional<2, int32_t> opt;
  Undeclared undeclared;
};

struct GameMessage_GCRequestGachaRET {
  static constexpr GameMessageDefine messageId{1508};
  Optional<1, int32_t> result;
  Optional<2, int32_t> costid;
  Optional<3, int32_t> costnum;
  Optional<4, int32_t> costid2;
  Optional<5, int32_t> costnum2;
  Repeated<6, HeroInfo> addheroes;
  Optional<7, TeamInfo> team_info;
  Optional<8, int32_t> gachatimes;
  Optional<9, int32_t> pyramid_stall;
  Optional<10, int32_t> pyramid_num;
  Optional<11, int32_t> pyramid_trigger;
  Optional<12, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGRequestGachaInfo {
  static constexpr GameMessageDefine messageId{1881};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GachaBaodiInfo {
  Optional<1, int32_t> id;
  Optional<2, bool> baodi;
  Optional<3, int32_t> count;
  Undeclared undeclared;
};

struct GameMessage_GCRequestGachaInfoRET {
  static constexpr GameMessageDefine messageId{1882};
  Optional<1, int32_t> result;
  Repeated<2, GachaBaodiInfo> baodilist;
  Optional<3, int32_t> gachatimes;
  Undeclared undeclared;
};

struct GameMessage_CGRequestGachaDescription {
  static constexpr GameMessageDefine messageId{1893};
  Optional<1, int32_t> gachaid;
  Undeclared undeclared;
};

struct GameMessage_GCRequestGachaDescriptionRET {
  static constexpr GameMessageDefine messageId{1894};
  Optional<1, int32_t> result;
  Optional<2, int32_t> gachaid;
  Optional<3, std::string> description;
  Optional<4, std::string> info;
  Undeclared undeclared;
};

struct GachaBaseBaodi {
  Optional<1, int32_t> id;
  Optional<2, int32_t> count;
  Optional<3, int32_t> addnum;
  Optional<4, bool> trigger;
  Undeclared undeclared;
};

struct GachaBaseReward {
  Repeated<1, GachaBaseBaodi> baodi;
  Undeclared undeclared;
};

struct GachaHero {
  Optional<1, int32_t> heroid;
  Optional<2, int32_t> count;
  Undeclared undeclared;
};

struct GachaQuality {
  Optional<1, int32_t> quality;
  Optional<2, int32_t> count;
  Undeclared undeclared;
};

struct GachaRechargeBaodi {
  Optional<1, int32_t> id;
  Optional<2, int32_t> count;
  Optional<3, int32_t> addnum;
  Undeclared undeclared;
};

struct GachaRechargeReward {
  Repeated<1, GachaRechargeBaodi> baodi;
  Undeclared undeclared;
};

struct PoolStatistics {
  Optional<1, int32_t> gachaid;
  Repeated<2, GachaQuality> qualitylist;
  Repeated<3, GachaHero> herolist;
  Undeclared undeclared;
};

struct GachaStatistics {
  Repeated<1, PoolStatistics> statistics;
  Undeclared undeclared;
};

MessageFamily GachaMessages();

}  // namespace vextor
