#include "game/guild/GuildExports.h"

#include "game/guild/Donations.h"
#include "game/guild/GuildEvents.h"
#include "game/guild/GuildMessages.h"
#include "game/guild/GuildRequests.h"
#include "game/guild/GuildTables.h"
#include "game/guild/GuildWindowArgs.h"
#include "game/guild/ServerGuildData.h"
#include "game/player/MirrorExports.h"

namespace vextor {
namespace {

/// Of a script's three lists the first that it gives counts.
void DonateFirstList(ServerDataManager&, int mission, std::optional<std::vector<int64_t>> heroes,
                     std::optional<std::vector<int64_t>> equips, std::optional<std::vector<itemInfo>> items) {
  if (heroes) return RequireGuildDonate(mission, DonatedHeroes{*heroes});
  if (equips) return RequireGuildDonate(mission, DonatedEquips{*equips});
  if (items) RequireGuildDonate(mission, DonatedItems{*items});
}

void ExportGuildRequests(Client& client) {
  ExportOnMirror<SendMsgAskGuildInfo, SendMsgAskGuildMemberList, SendMsgAskGuildHistroy, SendMsgAskGuildCheckIn,
                 SendMsgAskGuildListInfo, SendMsgAskSearchGuild, SendMsgAskCreateGuild, SendMsgAskApplyGuild,
                 SendMsgAskLeaveGuild, SendMsgAskSetGuild, SendMsgAskApproveApplyGuild, SendMsgAskSetGuildRole,
                 SendMsgAskGuildBanSpeak, SendRequireGuildDutyInfo, RequireGuildDutyPlanRefresh,
                 RequireGuildGetDutyReward>(client);
  client.Export<ServerDataManager>()
      .Function("RequireGuildDonate", DonateFirstList)
      .Function("RequireGuildDutyNotify", [](ServerDataManager&) { Send(GameMessage_GCPushGuildDutyInfoRET{}); });
}

}  // namespace

void ExportGuild(Client& client) {
  using Guild = ServerGuildData;
  using Duty = GuildDutyData;
  client.exports->Records<GuildInfoArgs, ApplyInfoArgs, GuildListArgs, GuildMemberInfoArgs, GuildUseArgs,
                          RefreshGuildData, RefreshGuildEffect, RefreshGuildPlanData, DonateShakeData>();
  client.exports->Records<ChangeIconWindowArgs, GuildMissionData, DonateData>();
  client.Export<ServerDataManager>().Members<&ServerDataManager::guildData>().Function(
      "ClearGuildData", [](ServerDataManager& mirror) { mirror.guildData->UpdateGuildInfo({}); });
  client.Export<Duty>()
      .Members<&Duty::sn, &Duty::duty, &Duty::dutyProgress, &Duty::plan_refresh, &Duty::dutyState, &Duty::dutyBoxState,
               &Duty::previousRewards>()
      .Property("myGuildMissions", [](const Duty& duty) { return duty.myGuildMissions; });
  client.Export<Guild>()
      .Members<&Guild::UpdateGuildInfo, &Guild::SetCurrentSetType, &Guild::SetTypeRet, &Guild::CanCheckIn,
               &Guild::CheckInSuccess, &Guild::UpdateGuildHistory, &Guild::AddGuildHistory, &Guild::CheckOutMembers,
               &Guild::UpdateApprove, &Guild::SetMemberRole, &Guild::BanRoleSpeakRet, &Guild::SetMyRole,
               &Guild::SortMemberList, &Guild::CountOnlineMember, &Guild::GetMemeberCensus, &Guild::GuidToName,
               &Guild::isMeLeader, &Guild::HaveApplys, &Guild::isMeHaveRefreshPower, &Guild::CheckBeLeader,
               &Guild::UpdateGuildDutyInfo, &Guild::RefreshRewardState, &Guild::OnGuildStateNotify,
               &Guild::OnMissionStateNotify, &Guild::haveDutyReward, &Guild::haveLastRewards, &Guild::myGuildInfo,
               &Guild::mMemberlist, &Guild::mApplylist, &Guild::myGuildHistory, &Guild::guildDutyData,
               &Guild::currentAgreeType, &Guild::mCurrentSetType>()
      .Function("InitGuildData",
                [](Guild& guild, const GameMessage_GCGuildInfoRET& reply) {
                  guild.UpdateGuildInfo(reply.guildinfo.Has() ? std::optional(*reply.guildinfo) : std::nullopt);
                })
      .Function("ClueParamToMissinName", [](Guild&, int level) { return ClueParamToMissinName(level); });
  ExportGuildRequests(client);
}

}  // namespace vextor
