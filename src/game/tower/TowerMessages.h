// The endless tower, whose floors ("stages") are InfiniteTowerLevelData rows.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/rewards/RewardRecords.h"
#include "game/team/TeamRecords.h"
#include "game/tower/TowerEnums.h"

namespace vextor {

/// A hero that can be hired for a floor.
struct hireHero {
  Optional<1, int32_t> heroid;     // an InfiniteTowerHeroData row
  Optional<2, int32_t> hiretimes;  // hires used, of the row's workcount
  Undeclared undeclared;
};

/// A reward floor that has been claimed, whatever its status.
struct VipReward {
  Optional<1, int32_t> stage;
  Optional<2, int32_t> status;
  Undeclared undeclared;
};

/// The reward floors claimed.
struct VipRewardList {
  Repeated<1, VipReward> rewardlist;
  Undeclared undeclared;
};

/// Asks where the player stands in the tower.
struct GameMessage_CGGetInfiniteTowerInfo {
  static constexpr GameMessageDefine messageId{1519};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// The floor to fight next at each difficulty; all below it are cleared.
struct GameMessage_GCGetInfiniteTowerInfoRET {
  static constexpr GameMessageDefine messageId{1520};
  Optional<1, int32_t> result;
  Optional<2, int32_t> easy_stage;
  Optional<3, int32_t> hard_stage;
  Repeated<4, hireHero> hirelist;
  Optional<5, VipRewardList> viprewardlist;
  Undeclared undeclared;
};

/// Asks to fight the next floor.
struct GameMessage_CGFightInfiniteTower {
  static constexpr GameMessageDefine messageId{1521};
  static constexpr bool spends = true;
  Optional<1, int32_t> difficulty;         // InfiniteTowerDifficulty
  Optional<4, TeamHeroData> teamherodata;  // the hired hero; id 0 at place -1 for none
  Undeclared undeclared;
};

/// The room in which the fight runs.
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

/// Never sent: the result comes unasked.
struct GameMessage_CGInfiniteTowerFightResult {
  static constexpr GameMessageDefine messageId{1525};
  Optional<1, int32_t> stage;
  Undeclared undeclared;
};

/// The result of a floor.
struct GameMessage_GCInfiniteTowerFightResultRET {
  static constexpr GameMessageDefine messageId{1526};
  Optional<1, int32_t> result;
  Optional<2, int32_t> succeed;  // BattleResult: 0 is a win
  Optional<3, rewardsdata> rewards;
  Optional<4, HeroAttrInfo> heroattrinfo;
  Optional<5, int32_t> difficulty;
  Undeclared undeclared;
};

/// Claims a reward floor.
struct GameMessage_CGRequireInfiniteTowerVipReward {
  static constexpr GameMessageDefine messageId{1887};
  Required<1, int32_t> stage;
  Undeclared undeclared;
};

/// What the floor gave, and all floors claimed so far.
struct GameMessage_GCIRequireInfiniteTowerVipRewardRet {
  static constexpr GameMessageDefine messageId{1888};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Optional<5, VipRewardList> viprewardlist;
  Undeclared undeclared;
};

/// How popular a hero is on a floor.
struct useHero {
  Optional<1, int32_t> heroid;    // times 10 it is a row of the hero table
  Optional<2, int32_t> usetimes;  // clears that used it
  Undeclared undeclared;
};

/// The popular heroes of a floor. No message carries this record.
struct useHeroStatistics {
  Repeated<1, useHero> statistics;
  Optional<2, int32_t> stage;
  Optional<3, int32_t> total;
  Undeclared undeclared;
};

/// Asks with which heroes others have cleared a floor.
struct GameMessage_CGGetInfiniteTowerStatistics {
  static constexpr GameMessageDefine messageId{1523};
  Optional<1, int32_t> stage;
  Undeclared undeclared;
};

/// The popular heroes of that floor.
struct GameMessage_GCGetInfiniteTowerStatisticsRET {
  static constexpr GameMessageDefine messageId{1524};
  Optional<1, int32_t> result;
  Repeated<2, useHero> statistics;
  Optional<3, int32_t> stage;
  Optional<4, int32_t> totalusenum;  // the full length of each one's bar
  Undeclared undeclared;
};

MessageFamily TowerMessages();

}  // namespace vextor
