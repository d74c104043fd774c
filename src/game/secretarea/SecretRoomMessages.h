// A run through the secret area, room by room, between the client (C) and a room server (R). A roomguid names the whole
// run on that server; an originsecretroomid is the place on the map where the party stands.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/battle/BattleMessages.h"
#include "game/battle/FighterRecords.h"
#include "game/rewards/RewardRecords.h"
#include "game/room/RoomRecords.h"
#include "game/secretarea/SecretAreaEnums.h"
#include "game/secretarea/SecretAreaRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

/// A unit's health on entering a room.
struct SecretAreaHeroHp {
  Optional<1, int64_t> playerguid;
  Optional<2, int64_t> heroguid;
  Optional<3, int32_t> initHp;  // -1 dead, 0 unhurt, else hit points
  Undeclared undeclared;
};

/// The room drawn for a random place of the map.
struct SecretAreaRandomRoom {
  Optional<1, int32_t> originId;  // the place
  Optional<2, int32_t> realId;    // the room
  Undeclared undeclared;
};

/// Never sent: the next room comes unasked.
struct GameMessage_CRStartSecretAreaRoom {
  static constexpr GameMessageDefine messageId{1701};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The party enters a room: all that there is to know about it and about the run.
struct GameMessage_RCStartSecretAreaRoomRET {
  static constexpr GameMessageDefine messageId{1702};
  Optional<1, int32_t> result;
  Optional<2, int32_t> mapid;  // a SecretareaMapResTableData row
  Optional<3, int32_t> originsecretroomid;
  Optional<4, int32_t> secretroomid;     // the room played here; differs if it was drawn
  Repeated<5, int32_t> secretroomsteps;  // rooms already passed
  Optional<7, GameBattle_Init> battleinit;
  Optional<10, int32_t> eventid;  // of an event room, a SecretareaEventTableData row
  Optional<11, int32_t> expeditionid;
  Repeated<12, SecretAreaShopInfo> shopinfo;  // one for each player
  Optional<14, int64_t> roomguid;
  Optional<15, int32_t> room_server_id;
  Repeated<16, HalidomData> cursehalidomlist;  // curses in force
  Repeated<17, BattlePlayerInfo> battlePlayers;
  Repeated<18, HalidomBoxData> playerhalidombox;
  Optional<21, int64_t> leaderPlayerGuid;  // who chooses the road
  Repeated<22, int32_t> passiveSkillList;
  Repeated<23, int32_t> oncePassiveSkillList;  // for the next fight only
  Repeated<25, SecretAreaHeroHp> allHeroHp;
  Optional<26, TeamDetailInfo> team_detail;
  Optional<27, int32_t> itemBoxId;
  Repeated<28, int32_t> heroBless;  // a blessing's skill id for each hero slot
  Repeated<29, SecretAreaRandomRoom> randomRooms;
  Repeated<30, int64_t> openBoxPlayer;  // who has opened this room's box
  Optional<31, bool> isfree;            // the run costs no stamina
  Undeclared undeclared;
};

/// Never sent: the room comes to life unasked.
struct GameMessage_CRStartSecretAreaLogic {
  static constexpr GameMessageDefine messageId{1703};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The room comes to life.
struct GameMessage_RCStartSecretAreaLogicRET {
  static constexpr GameMessageDefine messageId{1704};
  Optional<1, int32_t> result;
  Optional<2, int32_t> countdown;  // seconds to spend in it
  Undeclared undeclared;
};

/// The player is ready.
struct GameMessage_CRSecretAreaLogicReady {
  static constexpr GameMessageDefine messageId{1709};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Who is ready, in the order of the room's battlePlayers.
struct GameMessage_RCSecretAreaLogicReadyRET {
  static constexpr GameMessageDefine messageId{1710};
  Optional<1, int32_t> result;
  Repeated<2, bool> playerready;
  Undeclared undeclared;
};

/// Never sent: changed relics come unasked.
struct GameMessage_CRHalidomBoxUpdate {
  static constexpr GameMessageDefine messageId{1707};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Everybody's relics.
struct GameMessage_RCHalidomBoxUpdateRET {
  static constexpr GameMessageDefine messageId{1708};
  Optional<1, int32_t> result;
  Optional<2, int32_t> countdown;
  Repeated<3, HalidomBoxData> playerhalidombox;
  Undeclared undeclared;
};

/// Never sent: news of the race comes unasked.
struct GameMessage_CRSecretAreaUpdateRacingRound {
  static constexpr GameMessageDefine messageId{1659};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// How a run against the clock is going.
struct GameMessage_RCSecretAreaUpdateRacingRoundRET {
  static constexpr GameMessageDefine messageId{1660};
  Optional<1, int32_t> result;
  Optional<2, int32_t> difficulty;
  Optional<3, int32_t> fightround;
  Optional<4, int32_t> racingresult;  // SecretAreaRacingResult
  Undeclared undeclared;
};

// The road

/// Never sent: the crossroads comes unasked.
struct GameMessage_CRStartSelectRoad {
  static constexpr GameMessageDefine messageId{1705};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The party stands at a crossroads.
struct GameMessage_RCStartSelectRoadRET {
  static constexpr GameMessageDefine messageId{1706};
  Optional<1, int32_t> result;
  Optional<2, int32_t> countdown;  // seconds to choose
  Repeated<3, int32_t> roads;      // the places on offer
  Undeclared undeclared;
};

/// The party's leader chooses.
struct GameMessage_CRSelectRoad {
  static constexpr GameMessageDefine messageId{1713};
  Optional<1, int64_t> roomguid;
  Optional<2, int32_t> originsecretroomid;
  Optional<3, int32_t> select;  // one of the roads
  Undeclared undeclared;
};

/// The road taken.
struct GameMessage_RCSelectRoadRET {
  static constexpr GameMessageDefine messageId{1714};
  Optional<1, int32_t> result;
  Optional<2, int32_t> select;
  Undeclared undeclared;
};

// Events and rest

/// Answers the room's event.
struct GameMessage_CRSecretEvent {
  static constexpr GameMessageDefine messageId{1711};
  static constexpr bool spends = true;
  Optional<1, int32_t> eventId;
  Optional<2, int32_t> select;  // from 1, among the options shown
  Undeclared undeclared;
};

/// What the answer brought. The name lacks its t on the server too.
struct GameMessage_RCSecretEvenRET {
  static constexpr GameMessageDefine messageId{1712};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> passiveSkillList;      // all of the run
  Repeated<3, int32_t> oncePassiveSkillList;  // all for the next fight only
  Optional<4, int32_t> opthalidomid;
  Optional<5, int32_t> opthalidomtype;  // OptHalidomType
  Repeated<6, HalidomData> halidombox;
  Repeated<7, HalidomData> halidomlist;
  Optional<8, int32_t> gaintoken;
  Optional<9, int32_t> token_5;
  Optional<10, int32_t> newEventId;  // the event that follows; 0 for none
  Undeclared undeclared;
};

/// Rests to heal the heroes.
struct GameMessage_CRSecretAreaHeal {
  static constexpr GameMessageDefine messageId{1715};
  Optional<1, int64_t> roomguid;
  Optional<2, int32_t> originsecretroomid;
  Optional<3, int64_t> heroguid;
  Undeclared undeclared;
};

/// The healed heroes, as three lists in step.
struct GameMessage_RCSecretAreaHealRET {
  static constexpr GameMessageDefine messageId{1716};
  Optional<1, int32_t> result;
  Repeated<5, int64_t> healheroguid;
  Repeated<6, int32_t> healherohp;  // 0 unhurt, -1 dead
  Repeated<7, int32_t> healheromaxhp;
  Undeclared undeclared;
};

/// Rests to change the team. Only team_info describes it.
struct GameMessage_CRSecretAreaChangeHero {
  static constexpr GameMessageDefine messageId{1717};
  Optional<1, int64_t> roomguid;
  Optional<2, int32_t> originsecretroomid;
  Optional<3, TeamHeroData> teamherodata;
  Optional<4, TeamDetailInfo> team_detail;
  Optional<5, TeamInfo> team_info;
  Undeclared undeclared;
};

/// All the party's fighters after one player's change.
struct GameMessage_RCSecretAreaChangeHeroRET {
  static constexpr GameMessageDefine messageId{1718};
  Optional<1, int32_t> result;
  Repeated<2, BattleHeroInfo> heros;
  Optional<3, int64_t> playerguid;
  Undeclared undeclared;
};

// Boxes, items and blessings

/// Opens the room's box.
struct GameMessage_CRSecretAreaOpenBox {
  static constexpr GameMessageDefine messageId{1719};
  Optional<1, int64_t> roomguid;
  Optional<2, int32_t> originsecretroomid;
  Undeclared undeclared;
};

/// What the box holds.
struct GameMessage_RCSecretAreaOpenBoxRET {
  static constexpr GameMessageDefine messageId{1720};
  Optional<1, int32_t> result;
  Optional<2, int32_t> dropboxid;
  Optional<3, rewardsdata> rewards;  // the first normal item is the equipment on offer
  Optional<4, bool> rewardbox;       // the run's treasure has now been received
  Optional<5, bool> isfree;
  Undeclared undeclared;
};

/// Keeps or sells the equipment from the box.
struct GameMessage_CRSecretAreaConfirmEquip {
  static constexpr GameMessageDefine messageId{1721};
  Optional<1, int64_t> roomguid;
  Optional<2, int32_t> originsecretroomid;
  Optional<3, bool> sellitem;
  Optional<4, int64_t> equipguid;  // 0 if there was none
  Undeclared undeclared;
};

/// It is kept or sold.
struct GameMessage_RCSecretAreaConfirmEquipRET {
  static constexpr GameMessageDefine messageId{1722};
  Optional<1, int32_t> result;
  Optional<2, bool> sellitem;
  Optional<3, int64_t> equipguid;
  Undeclared undeclared;
};

/// Would ask for the draw of items.
struct GameMessage_CRSecretAreaStartItem {
  static constexpr GameMessageDefine messageId{1723};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The items drawn and the blessing on offer.
struct GameMessage_RCSecretAreaStartItemRET {
  static constexpr GameMessageDefine messageId{1724};
  Optional<1, int32_t> result;
  Optional<2, int32_t> countdown;    // seconds to choose
  Repeated<3, int32_t> curItemList;  // by slot afterwards; 0 or -1 for a free one
  Repeated<4, int32_t> rewardItemList;
  Optional<5, int32_t> rewardBelss;      // a skill id whose last two digits are its level
  Optional<6, int32_t> rewardItemIndex;  // the new item's slot, from 1
  Undeclared undeclared;
};

/// Gives the blessing to a hero.
struct GameMessage_CRSecretAreaSelectItem {
  static constexpr GameMessageDefine messageId{1725};
  Optional<1, int64_t> roomguid;
  Optional<2, int32_t> originsecretroomid;
  Optional<3, int64_t> selectHero;  // 0 for nobody
  Optional<4, bool> isLevelUp;      // raise the hero's own blessing instead
  Undeclared undeclared;
};

/// The blessing that the hero has now.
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
