#include "game/guild/GuildMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily GuildMessages() {
  return Family<
      DonateType, DutyClueBlock, GetGuildDutyRewardType, GuildDataChangeNotifyType, PersonalDutyClassify,
      SecretDutyState, GuildActivityId, guildChest, guildHistory, guildInfo, guildmemberInfo, GameMessage_CGGuildInfo,
      GameMessage_GCGuildInfoRET, GameMessage_CGGuildList, GameMessage_GCGuildListRET, GameMessage_CGApplyGuild,
      GameMessage_GCApplyGuildRET, GameMessage_CGCreateGuild, GameMessage_GCCreateGuildRET, GameMessage_CGGuildNotify,
      GameMessage_GCGuildNotifyRET, GameMessage_CGSearchGuild, GameMessage_GCSearchGuildRET, GameMessage_CGLeaveGuild,
      GameMessage_GCLeaveGuildRET, GameMessage_CGGuildMemberList, GameMessage_GCGuildMemberListRET,
      GameMessage_CGSetGuildMemberBanSpeak, GameMessage_GCSetGuildMemberBanSpeakRET, GameMessage_CGSetGuildInfo,
      GameMessage_GCSetGuildInfoRET, GameMessage_CGSetGuildRole, GameMessage_GCSetGuildRoleRET,
      GameMessage_CGGuildCheckIn, GameMessage_GCGuildCheckInRET, GameMessage_CGGetGuildChest,
      GameMessage_GCGetGuildChestRET, GameMessage_CGRequireGuildRank, GuildRankInfo, GameMessage_GCRequireGuildRankRET,
      GameMessage_CGGetGuildHistory, GameMessage_GCGetGuildHistoryRET, GameMessage_CGGuildHistoryNotify,
      GameMessage_GCGuildHistoryNotifyRET, GameMessage_CGGuildApproveApply, GameMessage_GCGuildApproveApplyRET,
      GameMessage_CGGuildInfoPush, GameMessage_GCGuildInfoPushRET, GameMessage_CGGuildMemberInfoPush,
      GameMessage_CGGuildMemberInfoPushRET>();
}

}  // namespace vextor
