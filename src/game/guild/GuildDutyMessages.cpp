#include "game/guild/GuildDutyMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily GuildDutyMessages() {
  return Family<GuildSecretDutyInfo, GuildPersonalMissionData, GuildPersonalDutyInfo, GameMessage_CGGuildDutyInfo,
                GameMessage_GCGuildDutyInfoRET, GameMessage_CGPushGuildDutyInfo, GameMessage_GCPushGuildDutyInfoRET,
                GameMessage_CGPushGuildDutyPersonalMissionData, GameMessage_GCPPushGuildDutyPersonalMissionDataRET,
                GameMessage_CGGuildDutyDataChangeNotify, GameMessage_GCGuildDutyDataChangeNotifyRET,
                GameMessage_CGGuildGetDutyReward, GameMessage_GCGuildGetDutyRewardRET,
                GameMessage_CGGuildDutyPlanRefresh, GameMessage_GCGuildDutyPlanRefreshRET, GameMessage_CGDonate,
                GameMessage_GCDonateRET>();
}

}  // namespace vextor
