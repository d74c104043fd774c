// The messages of leader.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/RewardRecords.h"
#include "game/equipment/EquipmentRecords.h"
#include "game/leader/LeaderEnums.h"
#include "game/leader/LeaderRecords.h"

namespace vextor {

struct GameMessage_CGChangeLeader {
  static constexpr GameMessageDefine messageId{1489};
  Optional<1, int64_t> leaderguid;
  Undeclared undeclared;
};

struct GameMessage_GCChangeLeaderRET {
  static constexpr GameMessageDefine messageId{1490};
  Optional<1, int32_t> result;
  Repeated<2, LeaderInfo> leader;
  Undeclared undeclared;
};

struct GameMessage_CGUnlockLeader {
  static constexpr GameMessageDefine messageId{1491};
  Optional<1, int32_t> configid;
  Undeclared undeclared;
};

struct GameMessage_GCUnlockLeaderRET {
  static constexpr GameMessageDefine messageId{1492};
  Optional<1, int32_t> result;
  Repeated<2, LeaderInfo> leaders;
  Undeclared undeclared;
};

struct GameMessage_CGSacrificeLeader {
  static constexpr GameMessageDefine messageId{1493};
  Repeated<1, int64_t> equipguid;
  Undeclared undeclared;
};

struct GameMessage_GCSacrificeLeaderRET {
  static constexpr GameMessageDefine messageId{1494};
  Optional<1, int32_t> result;
  Optional<2, expChange> exp;
  Repeated<3, equipInfo> equips;
  Optional<4, LeaderInfo> leader;
  Undeclared undeclared;
};

struct adjustData {
  Optional<1, int32_t> propertytype;
  Optional<2, int32_t> addvalue;
  Undeclared undeclared;
};

struct GameMessage_CGLeaderPropertyAdjust {
  static constexpr GameMessageDefine messageId{1495};
  Repeated<1, adjustData> adjustdata;
  Undeclared undeclared;
};

struct GameMessage_GCLeaderPropertyAdjustRET {
  static constexpr GameMessageDefine messageId{1496};
  Optional<1, int32_t> result;
  Optional<2, LeaderInfo> leader;
  Undeclared undeclared;
};

struct GameMessage_CGLeaderResetProperty {
  static constexpr GameMessageDefine messageId{1497};
  Optional<1, int64_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCLeaderResetPropertyRET {
  static constexpr GameMessageDefine messageId{1498};
  Optional<1, int32_t> result;
  Optional<2, LeaderInfo> leader;
  Undeclared undeclared;
};

struct GameMessage_CGLeaderTalentKaiGuang {
  static constexpr GameMessageDefine messageId{1499};
  Optional<1, int32_t> talentid;
  Undeclared undeclared;
};

struct GameMessage_GCLeaderTalentKaiGuangRET {
  static constexpr GameMessageDefine messageId{1500};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> talents;
  Optional<3, LeaderInfo> leader;
  Undeclared undeclared;
};

struct GameMessage_CGLeaderChangeSkill {
  static constexpr GameMessageDefine messageId{1501};
  Optional<1, int32_t> sourceskillid;
  Optional<2, int32_t> targetskillid;
  Undeclared undeclared;
};

struct GameMessage_GCLeaderChangeSkillRET {
  static constexpr GameMessageDefine messageId{1502};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> skills;
  Repeated<3, int32_t> skilllist;
  Undeclared undeclared;
};

MessageFamily LeaderMessages();

}  // namespace vextor
