// The messages of secretarea.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/RewardRecords.h"
#include "game/room/RoomRecords.h"
#include "game/secretarea/SecretAreaEnums.h"
#include "game/secretarea/SecretAreaRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

struct GameMessage_CGEnterSecretArea {
  static constexpr GameMessageDefine messageId{1639};
  Optional<1, int32_t> difficulty;
  Optional<2, bool> racing;
  Optional<3, TeamHeroData> teamherodata;
  Optional<4, TeamDetailInfo> team_detail;
  Optional<5, bool> isfree;
  Optional<6, int32_t> boxreward;
  Undeclared undeclared;
};

struct GameMessage_GCEnterSecretAreaRET {
  static constexpr GameMessageDefine messageId{1640};
  Optional<1, int32_t> result;
  Optional<2, bool> racing;
  Optional<3, int32_t> mapid;
  Optional<6, int32_t> difficulty;
  Optional<7, int64_t> roomguid;
  Optional<8, int32_t> room_server_id;
  Optional<9, int32_t> secretareaid;
  Undeclared undeclared;
};

struct GameMessage_CGSecretAreaFightResult {
  static constexpr GameMessageDefine messageId{1641};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCSecretAreaFightResultRET {
  static constexpr GameMessageDefine messageId{1642};
  Optional<1, int32_t> result;
  Optional<3, rewardsdata> rewards;
  Optional<6, int32_t> secretarearoomtype;
  Optional<7, int32_t> succeed;
  Optional<8, bool> racing;
  Optional<9, int32_t> difficulty;
  Optional<10, int32_t> fightround;
  Optional<11, TeamDetailInfo> team_detail;
  Optional<12, HeroAttrInfo> heroattrinfo;
  Optional<13, bool> rewardbox;
  Optional<14, int32_t> racingresult;
  Undeclared undeclared;
};

struct GameMessage_CGEnterMultiSecretArea {
  static constexpr GameMessageDefine messageId{1643};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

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

struct GameMessage_CRSecretAreaBuyHalidom {
  static constexpr GameMessageDefine messageId{1645};
  Optional<1, int32_t> halidomid;
  Optional<2, bool> inroom;
  Optional<3, int32_t> type;
  Optional<4, int32_t> itemid;
  Optional<5, int32_t> delindex;
  Optional<6, HalidomData> halidom;
  Undeclared undeclared;
};

struct GameMessage_RCSecretAreaBuyHalidomRET {
  static constexpr GameMessageDefine messageId{1646};
  Optional<1, int32_t> result;
  Optional<3, HalidomData> halidom;
  Repeated<4, HalidomData> halidombox;
  Optional<5, int32_t> type;
  Optional<6, int32_t> itemid;
  Optional<7, int32_t> newindex;
  Undeclared undeclared;
};

struct GameMessage_CGSecretAreaEquipHalidom {
  static constexpr GameMessageDefine messageId{1647};
  Optional<2, bool> inroom;
  Repeated<4, HalidomData> halidombox;
  Undeclared undeclared;
};

struct GameMessage_GCSecretAreaEquipHalidomRET {
  static constexpr GameMessageDefine messageId{1648};
  Optional<1, int32_t> result;
  Optional<2, bool> inroom;
  Repeated<4, HalidomData> halidombox;
  Undeclared undeclared;
};

struct GameMessage_CGSecretAreaLevelUpHalidom {
  static constexpr GameMessageDefine messageId{1651};
  Optional<1, int32_t> halidomid;
  Undeclared undeclared;
};

struct GameMessage_GCSecretAreaLevelUpHalidomRET {
  static constexpr GameMessageDefine messageId{1652};
  Optional<1, int32_t> result;
  Optional<2, int32_t> halidomid;
  Repeated<3, HalidomData> halidomlist;
  Repeated<4, HalidomData> halidombox;
  Undeclared undeclared;
};

struct GameMessage_CGSecretAreaInfo {
  static constexpr GameMessageDefine messageId{1653};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCSecretAreaInfoRET {
  static constexpr GameMessageDefine messageId{1654};
  Optional<1, int32_t> result;
  Repeated<3, HalidomData> halidomlist;
  Repeated<4, HalidomData> halidombox;
  Optional<6, int32_t> easytime;
  Optional<7, int32_t> hardtime;
  Optional<8, int32_t> torturetime;
  Optional<9, int32_t> difficulty;
  Repeated<10, int32_t> cursehalidomlist;
  Repeated<11, int32_t> maplist;
  Optional<13, bool> rewardbox;
  Undeclared undeclared;
};

struct GameMessage_CRSecretAreaRefreshShop {
  static constexpr GameMessageDefine messageId{1657};
  Optional<2, int32_t> shoprefreshcost;
  Undeclared undeclared;
};

struct GameMessage_RCSecretAreaRefreshShopRET {
  static constexpr GameMessageDefine messageId{1658};
  Optional<1, int32_t> result;
  Optional<2, int32_t> shoprefreshcost;
  Optional<3, SecretAreaShopInfo> shopinfo;
  Undeclared undeclared;
};

struct SecretAreaInfo {
  Optional<1, int32_t> secretareaid;
  Repeated<2, int32_t> mapidlist;
  Undeclared undeclared;
};

MessageFamily SecretAreaMessages();

}  // namespace vextor
