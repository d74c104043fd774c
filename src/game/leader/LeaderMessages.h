// Choosing a leader and developing its points, artifact and skills.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/equipment/EquipmentRecords.h"
#include "game/leader/LeaderEnums.h"
#include "game/leader/LeaderRecords.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

/// Makes another leader the main one.
struct GameMessage_CGChangeLeader {
  static constexpr GameMessageDefine messageId{1489};
  static constexpr bool spends = true;  // what is spent on a leader names none: it is the main one's
  Optional<1, int64_t> leaderguid;
  Undeclared undeclared;
};

/// All the player's leaders after the change.
struct GameMessage_GCChangeLeaderRET {
  static constexpr GameMessageDefine messageId{1490};
  Optional<1, int32_t> result;
  Repeated<2, LeaderInfo> leader;
  Undeclared undeclared;
};

/// Would unlock a leader. The client never sends it.
struct GameMessage_CGUnlockLeader {
  static constexpr GameMessageDefine messageId{1491};
  static constexpr bool spends = true;
  Optional<1, int32_t> configid;
  Undeclared undeclared;
};

/// Leaders unlocked, to be merged into those held.
struct GameMessage_GCUnlockLeaderRET {
  static constexpr GameMessageDefine messageId{1492};
  Optional<1, int32_t> result;
  Repeated<2, LeaderInfo> leaders;
  Undeclared undeclared;
};

/// Points added to one property.
struct adjustData {
  Optional<1, int32_t> propertytype;  // AttributesAdjustEnum
  Optional<2, int32_t> addvalue;
  Undeclared undeclared;
};

/// Assigns points; a property that gets none has no entry.
struct GameMessage_CGLeaderPropertyAdjust {
  static constexpr GameMessageDefine messageId{1495};
  static constexpr bool spends = true;
  Repeated<1, adjustData> adjustdata;
  Undeclared undeclared;
};

/// The leader with its points assigned.
struct GameMessage_GCLeaderPropertyAdjustRET {
  static constexpr GameMessageDefine messageId{1496};
  Optional<1, int32_t> result;
  Optional<2, LeaderInfo> leader;
  Undeclared undeclared;
};

/// Takes all assigned points back, at a cost.
struct GameMessage_CGLeaderResetProperty {
  static constexpr GameMessageDefine messageId{1497};
  static constexpr bool spends = true;
  Optional<1, int64_t> dummy;
  Undeclared undeclared;
};

/// The leader with its points free again.
struct GameMessage_GCLeaderResetPropertyRET {
  static constexpr GameMessageDefine messageId{1498};
  Optional<1, int32_t> result;
  Optional<2, LeaderInfo> leader;
  Undeclared undeclared;
};

/// Feeds equipment to the leader's artifact.
struct GameMessage_CGSacrificeLeader {
  static constexpr GameMessageDefine messageId{1493};
  static constexpr bool spends = true;
  Repeated<1, int64_t> equipguid;
  Undeclared undeclared;
};

/// The artifact has eaten.
struct GameMessage_GCSacrificeLeaderRET {
  static constexpr GameMessageDefine messageId{1494};
  Optional<1, int32_t> result;
  Optional<2, expChange> exp;     // of the artifact
  Repeated<3, equipInfo> equips;  // consumed
  Optional<4, LeaderInfo> leader;
  Undeclared undeclared;
};

/// Lights ("kai guang") a talent of the artifact, or raises it.
struct GameMessage_CGLeaderTalentKaiGuang {
  static constexpr GameMessageDefine messageId{1499};
  static constexpr bool spends = true;
  Optional<1, int32_t> talentid;  // the row that its slot holds now
  Undeclared undeclared;
};

/// The leader with its brighter talent.
struct GameMessage_GCLeaderTalentKaiGuangRET {
  static constexpr GameMessageDefine messageId{1500};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> talents;
  Optional<3, LeaderInfo> leader;
  Undeclared undeclared;
};

/// Puts a learnt skill into a slot, or takes one out.
struct GameMessage_CGLeaderChangeSkill {
  static constexpr GameMessageDefine messageId{1501};
  Optional<1, int32_t> sourceskillid;  // in the slot now; 0 if it is empty
  Optional<2, int32_t> targetskillid;  // to put there; 0 to empty it
  Undeclared undeclared;
};

/// The leader's skills after the change.
struct GameMessage_GCLeaderChangeSkillRET {
  static constexpr GameMessageDefine messageId{1502};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> skills;  // equipped, by slot
  Repeated<3, int32_t> skilllist;
  Undeclared undeclared;
};

MessageFamily LeaderMessages();

}  // namespace vextor
