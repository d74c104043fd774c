// Drawing heroes. A gachaid is a pool, a GachaPoolManager row; "baodi" is pity, the guarantee against long bad luck.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/gacha/GachaEnums.h"
#include "game/hero/HeroRecords.h"
#include "game/rewards/RewardRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

/// Draws from a pool.
struct GameMessage_CGRequestGacha {
  static constexpr GameMessageDefine messageId{1507};
  static constexpr bool spends = true;
  Optional<1, int32_t> gachaid;
  Optional<2, int32_t> opt;  // GachaOpt
  Undeclared undeclared;
};

/// The heroes drawn and what they cost. The four counters replace those of summonerInfo.
struct GameMessage_GCRequestGachaRET {
  static constexpr GameMessageDefine messageId{1508};
  Optional<1, int32_t> result;
  Optional<2, int32_t> costid;  // the item paid
  Optional<3, int32_t> costnum;
  Optional<4, int32_t> costid2;  // present if a second item made up the price
  Optional<5, int32_t> costnum2;
  Repeated<6, HeroInfo> addheroes;  // in the order drawn
  Optional<7, TeamInfo> team_info;  // present if the draw changed a team
  Optional<8, int32_t> gachatimes;
  Optional<9, int32_t> pyramid_stall;
  Optional<10, int32_t> pyramid_num;
  Optional<11, int32_t> pyramid_trigger;
  Optional<12, rewardsdata> rewards;  // beside the heroes
  Undeclared undeclared;
};

/// The pity of one pool.
struct GachaBaodiInfo {
  Optional<1, int32_t> id;     // the pool
  Optional<2, bool> baodi;     // its guaranteed draw has been given
  Optional<3, int32_t> count;  // its counter until then; the page shows this plus 2
  Undeclared undeclared;
};

/// Asks for the pity of all pools.
struct GameMessage_CGRequestGachaInfo {
  static constexpr GameMessageDefine messageId{1881};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The pity of all pools, and the player's count of draws.
struct GameMessage_GCRequestGachaInfoRET {
  static constexpr GameMessageDefine messageId{1882};
  Optional<1, int32_t> result;
  Repeated<2, GachaBaodiInfo> baodilist;
  Optional<3, int32_t> gachatimes;
  Undeclared undeclared;
};

/// Asks what a pool says about itself.
struct GameMessage_CGRequestGachaDescription {
  static constexpr GameMessageDefine messageId{1893};
  Optional<1, int32_t> gachaid;
  Undeclared undeclared;
};

/// The pool's description.
struct GameMessage_GCRequestGachaDescriptionRET {
  static constexpr GameMessageDefine messageId{1894};
  Optional<1, int32_t> result;
  Optional<2, int32_t> gachaid;
  Optional<3, std::string> description;  // a text key or the text itself; empty for the table's
  Optional<4, std::string> info;
  Undeclared undeclared;
};

/// One past draw.
struct GachaRecord {
  Optional<1, int32_t> costid;
  Optional<2, int32_t> costnum;
  Optional<3, std::string> gachadata;  // HeroCardTableData ids, separated by ";"
  Optional<4, std::string> gachatime;  // ready to be shown
  Undeclared undeclared;
};

/// Asks for the past draws. It is sent empty.
struct GameMessage_CGRequestGachaRecord {
  static constexpr GameMessageDefine messageId{1505};
  Optional<1, int32_t> start;
  Optional<2, int32_t> end;
  Undeclared undeclared;
};

/// The past draws.
struct GameMessage_GCRequestGachaRecordRET {
  static constexpr GameMessageDefine messageId{1506};
  Optional<1, int32_t> result;
  Repeated<2, vextor::GachaRecord> GachaRecord;
  Undeclared undeclared;
};

// The server's own bookkeeping, which no message carries

/// A counter of the base pity.
struct GachaBaseBaodi {
  Optional<1, int32_t> id;
  Optional<2, int32_t> count;
  Optional<3, int32_t> addnum;
  Optional<4, bool> trigger;
  Undeclared undeclared;
};

/// All counters of the base pity.
struct GachaBaseReward {
  Repeated<1, GachaBaseBaodi> baodi;
  Undeclared undeclared;
};

/// A counter of the pity that recharging earns.
struct GachaRechargeBaodi {
  Optional<1, int32_t> id;
  Optional<2, int32_t> count;
  Optional<3, int32_t> addnum;
  Undeclared undeclared;
};

/// All counters of that pity.
struct GachaRechargeReward {
  Repeated<1, GachaRechargeBaodi> baodi;
  Undeclared undeclared;
};

/// How often a quality was drawn.
struct GachaQuality {
  Optional<1, int32_t> quality;
  Optional<2, int32_t> count;
  Undeclared undeclared;
};

/// How often a hero was drawn.
struct GachaHero {
  Optional<1, int32_t> heroid;
  Optional<2, int32_t> count;
  Undeclared undeclared;
};

/// What one pool has given.
struct PoolStatistics {
  Optional<1, int32_t> gachaid;
  Repeated<2, GachaQuality> qualitylist;
  Repeated<3, GachaHero> herolist;
  Undeclared undeclared;
};

/// What all pools have given.
struct GachaStatistics {
  Repeated<1, PoolStatistics> statistics;
  Undeclared undeclared;
};

MessageFamily GachaMessages();

}  // namespace vextor
