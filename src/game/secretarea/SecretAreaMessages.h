// The secret area from outside: starting a run, its results, and the care of relics. A difficulty here is an
// exploration level, numbered as in the table of team rooms. What happens inside is in SecretRoomMessages.h.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/rewards/RewardRecords.h"
#include "game/room/RoomRecords.h"
#include "game/secretarea/SecretAreaEnums.h"
#include "game/secretarea/SecretAreaRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

/// An area and its maps. No message carries it.
struct SecretAreaInfo {
  Optional<1, int32_t> secretareaid;
  Repeated<2, int32_t> mapidlist;
  Undeclared undeclared;
};

/// Asks where the player stands in the secret area.
struct GameMessage_CGSecretAreaInfo {
  static constexpr GameMessageDefine messageId{1653};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The player's progress and relics.
struct GameMessage_GCSecretAreaInfoRET {
  static constexpr GameMessageDefine messageId{1654};
  Optional<1, int32_t> result;
  Repeated<3, HalidomData> halidomlist;  // all that are owned
  Repeated<4, HalidomData> halidombox;   // those equipped
  Optional<6, int32_t> easytime;
  Optional<7, int32_t> hardtime;
  Optional<8, int32_t> torturetime;
  Optional<9, int32_t> difficulty;         // the highest level cleared
  Repeated<10, int32_t> cursehalidomlist;  // curses; higher levels apply more of them
  Repeated<11, int32_t> maplist;           // the map of each level
  Optional<13, bool> rewardbox;
  Undeclared undeclared;
};

/// Starts a run alone. Only the difficulty is sent.
struct GameMessage_CGEnterSecretArea {
  static constexpr GameMessageDefine messageId{1639};
  static constexpr bool spends = true;
  Optional<1, int32_t> difficulty;
  Optional<2, bool> racing;
  Optional<3, TeamHeroData> teamherodata;
  Optional<4, TeamDetailInfo> team_detail;
  Optional<5, bool> isfree;
  Optional<6, int32_t> boxreward;
  Undeclared undeclared;
};

/// The run's map and room.
struct GameMessage_GCEnterSecretAreaRET {
  static constexpr GameMessageDefine messageId{1640};
  Optional<1, int32_t> result;
  Optional<2, bool> racing;  // against the clock
  Optional<3, int32_t> mapid;
  Optional<6, int32_t> difficulty;
  Optional<7, int64_t> roomguid;
  Optional<8, int32_t> room_server_id;
  Optional<9, int32_t> secretareaid;
  Undeclared undeclared;
};

/// Would start a run together, which a team room does instead.
struct GameMessage_CGEnterMultiSecretArea {
  static constexpr GameMessageDefine messageId{1643};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The map, room and players of a shared run.
struct GameMessage_GCEnterMultiSecretAreaRET {
  static constexpr GameMessageDefine messageId{1644};
  Optional<1, int32_t> result;
  Optional<2, bool> racing;
  Optional<3, int32_t> mapid;
  Optional<4, int32_t> difficulty;
  Repeated<5, BattlePlayerInfo> battlePlayers;
  Optional<6, int64_t> roomguid;
  Optional<7, int32_t> room_server_id;
  Optional<9, int32_t> secretareaid;
  Undeclared undeclared;
};

/// Would ask for the result of a fight.
struct GameMessage_CGSecretAreaFightResult {
  static constexpr GameMessageDefine messageId{1641};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The result of one fight. A defeat ends the run, and so does the boss.
struct GameMessage_GCSecretAreaFightResultRET {
  static constexpr GameMessageDefine messageId{1642};
  Optional<1, int32_t> result;
  Optional<3, rewardsdata> rewards;
  Optional<6, int32_t> secretarearoomtype;  // SecretAreaRoomType
  Optional<7, int32_t> succeed;             // BattleResult: 0 is a win
  Optional<8, bool> racing;
  Optional<9, int32_t> difficulty;  // the highest level cleared by now
  Optional<10, int32_t> fightround;
  Optional<11, TeamDetailInfo> team_detail;
  Optional<12, HeroAttrInfo> heroattrinfo;
  Optional<13, bool> rewardbox;
  Optional<14, int32_t> racingresult;
  Undeclared undeclared;
};

// Relics

/// Sets all the equipped relics.
struct GameMessage_CGSecretAreaEquipHalidom {
  static constexpr GameMessageDefine messageId{1647};
  Optional<2, bool> inroom;  // sent from within a run, to the room server
  Repeated<4, HalidomData> halidombox;
  Undeclared undeclared;
};

/// The relics now equipped.
struct GameMessage_GCSecretAreaEquipHalidomRET {
  static constexpr GameMessageDefine messageId{1648};
  Optional<1, int32_t> result;
  Optional<2, bool> inroom;
  Repeated<4, HalidomData> halidombox;
  Undeclared undeclared;
};

/// Raises a relic's level, or repairs one that wears out.
struct GameMessage_CGSecretAreaLevelUpHalidom {
  static constexpr GameMessageDefine messageId{1651};
  static constexpr bool spends = true;
  Optional<1, int32_t> halidomid;
  Undeclared undeclared;
};

/// The owned and the equipped relics afterwards.
struct GameMessage_GCSecretAreaLevelUpHalidomRET {
  static constexpr GameMessageDefine messageId{1652};
  Optional<1, int32_t> result;
  Optional<2, int32_t> halidomid;
  Repeated<3, HalidomData> halidomlist;
  Repeated<4, HalidomData> halidombox;
  Undeclared undeclared;
};

/// Buys a relic or a battle item in the run's shop.
struct GameMessage_CRSecretAreaBuyHalidom {
  static constexpr GameMessageDefine messageId{1645};
  static constexpr bool spends = true;
  Optional<1, int32_t> halidomid;  // for a relic
  Optional<2, bool> inroom;
  Optional<3, int32_t> type;
  Optional<4, int32_t> itemid;    // for an item
  Optional<5, int32_t> delindex;  // the item slot, from 1, to give up if all are full
  Optional<6, HalidomData> halidom;
  Undeclared undeclared;
};

/// What was bought.
struct GameMessage_RCSecretAreaBuyHalidomRET {
  static constexpr GameMessageDefine messageId{1646};
  Optional<1, int32_t> result;
  Optional<3, HalidomData> halidom;
  Repeated<4, HalidomData> halidombox;  // empty: unchanged
  Optional<5, int32_t> type;
  Optional<6, int32_t> itemid;
  Optional<7, int32_t> newindex;  // the slot, from 1, that holds the item
  Undeclared undeclared;
};

/// Pays for a new offer.
struct GameMessage_CRSecretAreaRefreshShop {
  static constexpr GameMessageDefine messageId{1657};
  static constexpr bool spends = true;
  Optional<2, int32_t> shoprefreshcost;
  Undeclared undeclared;
};

/// The new offer, and what it cost.
struct GameMessage_RCSecretAreaRefreshShopRET {
  static constexpr GameMessageDefine messageId{1658};
  Optional<1, int32_t> result;
  Optional<2, int32_t> shoprefreshcost;
  Optional<3, SecretAreaShopInfo> shopinfo;
  Undeclared undeclared;
};

MessageFamily SecretAreaMessages();

}  // namespace vextor
