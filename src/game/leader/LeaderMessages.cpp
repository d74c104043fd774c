#include "game/leader/LeaderMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily LeaderMessages() {
  return Family<
      AttributesAdjustEnum, LeaderInfo, GameMessage_CGChangeLeader, GameMessage_GCChangeLeaderRET,
      GameMessage_CGUnlockLeader, GameMessage_GCUnlockLeaderRET, adjustData, GameMessage_CGLeaderPropertyAdjust,
      GameMessage_GCLeaderPropertyAdjustRET, GameMessage_CGLeaderResetProperty, GameMessage_GCLeaderResetPropertyRET,
      GameMessage_CGSacrificeLeader, GameMessage_GCSacrificeLeaderRET, GameMessage_CGLeaderTalentKaiGuang,
      GameMessage_GCLeaderTalentKaiGuangRET, GameMessage_CGLeaderChangeSkill, GameMessage_GCLeaderChangeSkillRET>();
}

}  // namespace vextor
