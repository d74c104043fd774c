// The messages of secretarea.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/RewardRecords.h"
#include "game/battle/BattleMessages.h"
#include "game/battle/FighterRecords.h"
#include "game/room/RoomRecords.h"
#include "game/secretarea/SecretAreaEnums.h"
#include "game/secretarea/SecretAreaRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

struct GameMessage_CRSecretAreaUpdateRacingRound {
  static constexpr GameMessageDefine messageId{1659};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_RCSecretAreaUpdateRacingRoundRET {
  static constexpr GameMessageDefine messageId{1660};
  Optional<1, int32_t> result;
  Optional<2, int32_t> difficulty;
  Optional<3, int32_t> fightround;
  Optional<4, int32_t> racingresult;
  Undeclared undeclared;
};

struct GameMessage_CRStartSecretAreaRoom {
  static constexpr GameMessageDefine messageId{1701};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct SecretAreaHeroHp {
  Optional<1, int64_t> playerguid;
  Optional<2, int64_t> heroguid;
  Optional<3, int32_t> initHp;
  Undeclared undeclared;
};

struct SecretAreaRandomRoom {
  Optional<1, int32_t> originId;
  Optional<2, int32_t> realId;
  Undeclared undeclared;
};

struct GameMessage_RCStartSecretAreaRoomRET {
  static constexpr GameMessageDefine messageId{1702};
  Optional<1, int32_t> result;
  Optional<2, int32_t> mapid;
  Optional<3, int32_t> originsecretroomid;
  Optional<4, int32_t> secretroomid;
  Repeated<5, int32_t> secretroomsteps;
  Optional<7, GameBattle_Init> battleinit;
  Optional<10, int32_t> eventid;
  Optional<11, int32_t> expeditionid;
  Repeated<12, SecretAreaShopInfo> shopinfo;
  Optional<14, int64_t> roomguid;
  Optional<15, int32_t> room_server_id;
  Repeated<16, HalidomData> cursehalidomlist;
  Repeated<17, BattlePlayerInfo> battlePlayers;
  Repeated<18, HalidomBoxData> playerhalidombox;
  Optional<21, int64_t> leaderPlayerGuid;
  Repeated<22, int32_t> passiveSkillList;
  Repeated<23, int32_t> oncePassiveSkillList;
  Repeated<25, SecretAreaHeroHp> allHeroHp;
  Optional<26, TeamDetailInfo> team_detail;
  Optional<27, int32_t> itemBoxId;
  Repeated<28, int32_t> heroBless;
  Repeated<29, SecretAreaRandomRoom> randomRooms;
  Repeated<30, int64_t> openBoxPlayer;
  Optional<31, bool> isfree;
  Undeclared undeclared;
};

struct GameMessage_CRStartSecretAreaLogic {
  static constexpr GameMessageDefine messageId{1703};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_RCStartSecretAreaLogicRET {
  static constexpr GameMessageDefine messageId{1704};
  Optional<1, int32_t> result;
  Optional<2, int32_t> countdown;
  Undeclared undeclared;
};

struct GameMessage_CRStartSelectRoad {
  static constexpr GameMessageDefine messageId{1705};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_RCStartSelectRoadRET {
  static constexpr GameMessageDefine messageId{1706};
  Optional<1, int32_t> result;
  Optional<2, int32_t> countdown;
  Repeated<3, int32_t> roads;
  Undeclared undeclared;
};

struct GameMessage_CRHalidomBoxUpdate {
  static constexpr GameMessageDefine messageId{1707};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_RCHalidomBoxUpdateRET {
  static constexpr GameMessageDefine messageId{1708};
  Optional<1, int32_t> result;
  Optional<2, int32_t> countdown;
  Repeated<3, HalidomBoxData> playerhalidombox;
  Undeclared undeclared;
};

struct GameMessage_CRSecretAreaLogicReady {
  static constexpr GameMessageDefine messageId{1709};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_RCSecretAreaLogicReadyRET {
  static constexpr GameMessageDefine messageId{1710};
  Optional<1, int32_t> result;
  Repeated<2, bool> playerready;
  Undeclared undeclared;
};

struct GameMessage_CRSecretEvent {
  static constexpr GameMessageDefine messageId{1711};
  Optional<1, int32_t> eventId;
  Optional<2, int32_t> select;
  Undeclared undeclared;
};

struct GameMessage_RCSecretEvenRET {
  static constexpr GameMessageDefine messageId{1712};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> passiveSkillList;
  Repeated<3, int32_t> oncePassiveSkillList;
  Optional<4, int32_t> opthalidomid;
  Optional<5, int32_t> opthalidomtype;
  Repeated<6, HalidomData> halidombox;
  Repeated<7, HalidomData> halidomlist;
  Optional<8, int32_t> gaintoken;
  Optional<9, int32_t> token_5;
  Optional<10, int32_t> newEventId;
  Undeclared undeclared;
};

struct GameMessage_CRSelectRoad {
  static constexpr GameMessageDefine messageId{1713};
  Optional<1, int64_t> roomguid;
  Optional<2, int32_t> originsecretroomid;
  Optional<3, int32_t> select;
  Undeclared undeclared;
};

struct GameMessage_RCSelectRoadRET {
  static constexpr GameMessageDefine messageId{1714};
  Optional<1, int32_t> result;
  Optional<2, int32_t> select;
  Undeclared undeclared;
};

struct GameMessage_CRSecretAreaHeal {
  static constexpr GameMessageDefine messageId{1715};
  Optional<1, int64_t> roomguid;
  Optional<2, int32_t> originsecretroomid;
  Optional<3, int64_t> heroguid;
  Undeclared undeclared;
};

struct GameMessage_RCSecretAreaHealRET {
  static constexpr GameMessageDefine messageId{1716};
  Optional<1, int32_t> result;
  Repeated<5, int64_t> healheroguid;
  Repeated<6, int32_t> healherohp;
  Repeated<7, int32_t> healheromaxhp;
  Undeclared undeclared;
};

struct GameMessage_CRSecretAreaChangeHero {
  static constexpr GameMessageDefine messageId{1717};
  Optional<1, int64_t> roomguid;
  Optional<2, int32_t> originsecretroomid;
  Optional<3, TeamHeroData> teamherodata;
  Optional<4, TeamDetailInfo> team_detail;
  Optional<5, TeamInfo> team_info;
  Undeclared undeclared;
};

struct GameMessage_RCSecretAreaChangeHeroRET {
  static constexpr GameMessageDefine messageId{1718};
  Optional<1, int32_t> result;
  Repeated<2, BattleHeroInfo> heros;
  Optional<3, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_CRSecretAreaOpenBox {
  static constexpr GameMessageDefine messageId{1719};
  Optional<1, int64_t> roomguid;
  Optional<2, int32_t> originsecretroomid;
  Undeclared undeclared;
};

struct GameMessage_RCSecretAreaOpenBoxRET {
  static constexpr GameMessageDefine messageId{1720};
  Optional<1, int32_t> result;
  Optional<2, int32_t> dropboxid;
  Optional<3, rewardsdata> rewards;
  Optional<4, bool> rewardbox;
  Optional<5, bool> isfree;
  Undeclared undeclared;
};

struct GameMessage_CRSecretAreaConfirmEquip {
  static constexpr GameMessageDefine messageId{1721};
  Optional<1, int64_t> roomguid;
  Optional<2, int32_t> originsecretroomid;
  Optional<3, bool> sellitem;
  Optional<4, int64_t> equipguid;
  Undeclared undeclared;
};

struct GameMessage_RCSecretAreaConfirmEquipRET {
  static constexpr GameMessageDefine messageId{1722};
  Optional<1, int32_t> result;
  Optional<2, bool> sellitem;
  Optional<3, int64_t> equipguid;
  Undeclared undeclared;
};

struct GameMessage_CRSecretAreaStartItem {
  static constexpr GameMessageDefine messageId{1723};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_RCSecretAreaStartItemRET {
  static constexpr GameMessageDefine messageId{1724};
  Optional<1, int32_t> result;
  Optional<2, int32_t> countdown;
  Repeated<3, int32_t> curItemList;
  Repeated<4, int32_t> rewardItemList;
  Optional<5, int32_t> rewardBelss;
  Optional<6, int32_t> rewardItemIndex;
  Undeclared undeclared;
};

struct GameMessage_CRSecretAreaSelectItem {
  static constexpr GameMessageDefine messageId{1725};
  Optional<1, int64_t> roomguid;
  Optional<2, int32_t> originsecretroomid;
  Optional<3, int64_t> selectHero;
  Optional<4, bool> isLevelUp;
  Undeclared undeclared;
};

struct GameMessage_RCSecretAreaSelectItemRET {
  static constexpr GameMessageDefine messageId{1726};
  Optional<1, int32_t> result;
  Optional<2, int32_t> countdown;
  Optional<3, int64_t> selectHero;
  Optional<4, bool> isLevelUp;
  Optional<5, int32_t> rewardBelss;
  Undeclared undeclared;
};

MessageFamily SecretRoomMessages();

}  // namespace vextor
