// The expedition ("anabasis"): a chain of islands over which health ("blood") is carried from fight to fight. Islands
// are AnabasisInstanceDataTable rows, levels AnabasisLevelDataTable rows, buffs AnabasisBuffDataTable rows.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/expedition/ExpeditionEnums.h"
#include "game/rewards/RewardRecords.h"
#include "game/story/SceneRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

/// The health that one of the player's units carries on.
struct AnabasisInstanceHeroBlood {
  Optional<1, int64_t> heroguid;
  Optional<2, int32_t> blood;  // hit points, or an AnabasisBloodStatus
  Undeclared undeclared;
};

/// The health that an enemy keeps after a lost fight.
struct AnabasisInstanceMonsterBlood {
  Optional<1, int32_t> pos;    // its index in the last wave, plus 2
  Optional<2, int32_t> blood;  // hit points, or an AnabasisBloodStatus
  Undeclared undeclared;
};

/// Asks for the state of the expedition.
struct GameMessage_CGGetAnabasisInstanceInfo {
  static constexpr GameMessageDefine messageId{1567};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// The state of the expedition.
struct GameMessage_GCGetAnabasisInstanceInfoRET {
  static constexpr GameMessageDefine messageId{1568};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> bufflist;                               // held
  Repeated<3, int32_t> levellist;                              // cleared
  Repeated<4, int32_t> awardlist;                              // chests claimed
  Repeated<5, AnabasisInstanceMonsterBlood> monsterbloodlist;  // an enemy without an entry is unhurt
  Undeclared undeclared;
};

/// Asks to fight a level.
struct GameMessage_CGAnabasisInstanceFight {
  static constexpr GameMessageDefine messageId{1569};
  static constexpr bool spends = true;
  Optional<1, int32_t> islandid;
  Optional<2, int32_t> levelid;
  Optional<3, TeamHeroData> teamherodata;
  Undeclared undeclared;
};

/// The room in which the fight runs.
struct GameMessage_GCAnabasisInstanceFightRET {
  static constexpr GameMessageDefine messageId{1570};
  Optional<1, int32_t> result;
  Optional<2, int32_t> islandid;
  Optional<3, int32_t> levelid;
  Optional<5, int64_t> playerGuid;
  Optional<6, int64_t> roomGuid;
  Optional<7, int32_t> roomServerId;
  Undeclared undeclared;
};

/// Would ask for the result of a fight.
struct GameMessage_CGAnabasisInstanceFightResult {
  static constexpr GameMessageDefine messageId{1579};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The state of the expedition after a fight, with everybody's health and the rewards.
struct GameMessage_GCAnabasisInstanceFightResultRET {
  static constexpr GameMessageDefine messageId{1580};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> bufflist;
  Repeated<3, int32_t> levellist;
  Repeated<4, int32_t> awardlist;
  Repeated<5, AnabasisInstanceMonsterBlood> monsterbloodlist;
  Repeated<6, AnabasisInstanceHeroBlood> herobloodlist;
  Optional<7, int64_t> playerGuid;
  Optional<8, int32_t> levelid;
  Optional<9, SceneRewardInfo> scenerewardinfo;
  Undeclared undeclared;
};

/// A buff that an island offers.
struct AnabasisInstanceBuffStaus {
  Optional<1, int32_t> buffid;
  Optional<2, bool> status;  // the player took this one
  Undeclared undeclared;
};

/// Asks which buffs an island offers.
struct GameMessage_CGAnabasisInstanceGetBuff {
  static constexpr GameMessageDefine messageId{1573};
  Optional<1, int32_t> islandid;
  Undeclared undeclared;
};

/// The buffs on offer; the first three are shown.
struct GameMessage_GCAnabasisInstanceGetBuffRET {
  static constexpr GameMessageDefine messageId{1574};
  Optional<1, int32_t> result;
  Optional<2, int32_t> islandid;
  Repeated<3, AnabasisInstanceBuffStaus> buffstatuslist;
  Undeclared undeclared;
};

/// Takes one of them.
struct GameMessage_CGAnabasisInstanceAddBuff {
  static constexpr GameMessageDefine messageId{1581};
  Optional<1, int32_t> buffid;
  Optional<2, int32_t> islandid;
  Undeclared undeclared;
};

/// The offer with the taken buff marked.
struct GameMessage_GCAnabasisInstanceAddBuffRET {
  static constexpr GameMessageDefine messageId{1582};
  Optional<1, int32_t> result;
  Optional<2, int32_t> islandid;
  Repeated<3, AnabasisInstanceBuffStaus> buffstatuslist;
  Repeated<4, int32_t> bufflist;  // all that are held now
  Undeclared undeclared;
};

/// Claims an island's chest.
struct GameMessage_CGAnabasisInstanceGetAward {
  static constexpr GameMessageDefine messageId{1575};
  Optional<1, int32_t> awardid;  // the island's chest1
  Undeclared undeclared;
};

/// What the chest held.
struct GameMessage_GCAnabasisInstanceGetAwardRET {
  static constexpr GameMessageDefine messageId{1576};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Repeated<3, int32_t> awardlist;  // all chests claimed so far
  Undeclared undeclared;
};

/// Starts the expedition afresh.
struct GameMessage_CGAnabasisInstanceReset {
  static constexpr GameMessageDefine messageId{1577};
  static constexpr bool spends = true;
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The state of the fresh expedition.
struct GameMessage_GCAnabasisInstanceResetRET {
  static constexpr GameMessageDefine messageId{1578};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> bufflist;
  Repeated<3, int32_t> levellist;
  Repeated<4, int32_t> awardlist;
  Repeated<5, AnabasisInstanceMonsterBlood> monsterbloodlist;
  Repeated<6, itemInfo> items;  // new totals
  Undeclared undeclared;
};

/// Makes the expedition's purchase.
struct GameMessage_CGAnabasisInstanceBuy {
  static constexpr GameMessageDefine messageId{1571};
  static constexpr bool spends = true;
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// What the purchase gave.
struct GameMessage_GCAnabasisInstanceBuyRET {
  static constexpr GameMessageDefine messageId{1572};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

MessageFamily ExpeditionMessages();

}  // namespace vextor
