#include "game/guild/GuildMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily GuildMessages() {
  return Family<
      SecretDutyState, GetGuildDutyRewardType, GuildDataChangeNotifyType, DonateType, DutyClueBlock,
      PersonalDutyClassify, GuildActivityId, guildChest, guildInfo, guildmemberInfo, guildHistory,
      GameMessage_CGGuildInfo, GameMessage_GCGuildInfoRET, GameMessage_CGGuildInfoPush, GameMessage_GCGuildInfoPushRET,
      GameMessage_CGGuildCheckIn, GameMessage_GCGuildCheckInRET, GameMessage_CGGuildList, GameMessage_GCGuildListRET,
      GameMessage_CGSearchGuild, GameMessage_GCSearchGuildRET, GameMessage_CGApplyGuild, GameMessage_GCApplyGuildRET,
      GameMessage_CGCreateGuild, GameMessage_GCCreateGuildRET, GameMessage_CGLeaveGuild, GameMessage_GCLeaveGuildRET,
      GameMessage_CGGuildMemberList, GameMessage_GCGuildMemberListRET, GameMessage_CGGuildMemberInfoPush,
      GameMessage_CGGuildMemberInfoPushRET, GameMessage_CGGuildApproveApply, GameMessage_GCGuildApproveApplyRET,
      GameMessage_CGSetGuildRole, GameMessage_GCSetGuildRoleRET, GameMessage_CGSetGuildMemberBanSpeak,
      GameMessage_GCSetGuildMemberBanSpeakRET, GameMessage_CGSetGuildInfo, GameMessage_GCSetGuildInfoRET,
      GameMessage_CGGetGuildHistory, GameMessage_GCGetGuildHistoryRET, GameMessage_CGGuildHistoryNotify,
      GameMessage_GCGuildHistoryNotifyRET, GameMessage_CGGuildNotify, GameMessage_GCGuildNotifyRET,
      GameMessage_CGGetGuildChest, GameMessage_GCGetGuildChestRET, GuildRankInfo, GameMessage_CGRequireGuildRank,
      GameMessage_GCRequireGuildRankRET>();
}

}  // namespace vextor
