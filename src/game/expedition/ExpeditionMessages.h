// The messages of expedition.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/bag/RewardRecords.h"
#include "game/expedition/ExpeditionEnums.h"
#include "game/story/SceneRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

struct GameMessage_CGGetAnabasisInstanceInfo {
  static constexpr GameMessageDefine messageId{1567};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

struct AnabasisInstanceMonsterBlood {
  Optional<1, int32_t> pos;
  Optional<2, int32_t> blood;
  Undeclared undeclared;
};

struct GameMessage_GCGetAnabasisInstanceInfoRET {
  static constexpr GameMessageDefine messageId{1568};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> bufflist;
  Repeated<3, int32_t> levellist;
  Repeated<4, int32_t> awardlist;
  Repeated<5, AnabasisInstanceMonsterBlood> monsterbloodlist;
  Undeclared undeclared;
};

struct GameMessage_CGAnabasisInstanceFight {
  static constexpr GameMessageDefine messageId{1569};
  Optional<1, int32_t> islandid;
  Optional<2, int32_t> levelid;
  Optional<3, TeamHeroData> teamherodata;
  Undeclared undeclared;
};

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

struct GameMessage_CGAnabasisInstanceBuy {
  static constexpr GameMessageDefine messageId{1571};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCAnabasisInstanceBuyRET {
  static constexpr GameMessageDefine messageId{1572};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGAnabasisInstanceGetBuff {
  static constexpr GameMessageDefine messageId{1573};
  Optional<1, int32_t> islandid;
  Undeclared undeclared;
};

struct AnabasisInstanceBuffStaus {
  Optional<1, int32_t> buffid;
  Optional<2, bool> status;
  Undeclared undeclared;
};

struct GameMessage_GCAnabasisInstanceGetBuffRET {
  static constexpr GameMessageDefine messageId{1574};
  Optional<1, int32_t> result;
  Optional<2, int32_t> islandid;
  Repeated<3, AnabasisInstanceBuffStaus> buffstatuslist;
  Undeclared undeclared;
};

struct GameMessage_CGAnabasisInstanceGetAward {
  static constexpr GameMessageDefine messageId{1575};
  Optional<1, int32_t> awardid;
  Undeclared undeclared;
};

struct GameMessage_GCAnabasisInstanceGetAwardRET {
  static constexpr GameMessageDefine messageId{1576};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Repeated<3, int32_t> awardlist;
  Undeclared undeclared;
};

struct GameMessage_CGAnabasisInstanceReset {
  static constexpr GameMessageDefine messageId{1577};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCAnabasisInstanceResetRET {
  static constexpr GameMessageDefine messageId{1578};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> bufflist;
  Repeated<3, int32_t> levellist;
  Repeated<4, int32_t> awardlist;
  Repeated<5, AnabasisInstanceMonsterBlood> monsterbloodlist;
  Repeated<6, itemInfo> items;
  Undeclared undeclared;
};

struct GameMessage_CGAnabasisInstanceFightResult {
  static constexpr GameMessageDefine messageId{1579};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct AnabasisInstanceHeroBlood {
  Optional<1, int64_t> heroguid;
  Optional<2, int32_t> blood;
  Undeclared undeclared;
};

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

struct GameMessage_CGAnabasisInstanceAddBuff {
  static constexpr GameMessageDefine messageId{1581};
  Optional<1, int32_t> buffid;
  Optional<2, int32_t> islandid;
  Undeclared undeclared;
};

struct GameMessage_GCAnabasisInstanceAddBuffRET {
  static constexpr GameMessageDefine messageId{1582};
  Optional<1, int32_t> result;
  Optional<2, int32_t> islandid;
  Repeated<3, AnabasisInstanceBuffStaus> buffstatuslist;
  Repeated<4, int32_t> bufflist;
  Undeclared undeclared;
};

MessageFamily ExpeditionMessages();

}  // namespace vextor
