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

DonateCondition ConditionIn(const LuaTable& fields, const std::string& of) {
  return {fields.Get(of + "Refer").Or(0), fields.Get(of + "Comparison").Or(Comparison::LE)};
}

std::shared_ptr<DonateData> DonationOf(const LuaTable& fields, decltype(DonateData::wanted) wanted) {
  return std::make_shared<DonateData>(DonateData{
      fields.Get("missionId").Or(0), fields.Get("missionDes").Or(std::string()), fields.Get("tarCount").Or(0),
      std::move(wanted), FromLua<std::function<void()>>(fields.Get("OnDonateFinsh"))});
}

/// To scripts each kind is a record of its own: `DonateEquip{missionId = 601, tarCount = 1, starRefer = 3, part = 1}`.
void ExportDonations(Client& client) {
  client.Export<DonateData>();
  client.Export("DonateHero").Factory([](LuaTable fields) {
    return DonationOf(
        fields, DonateHero{ConditionIn(fields, "star"), ConditionIn(fields, "level"), ConditionIn(fields, "quality")});
  });
  client.Export("DonateEquip").Factory([](LuaTable fields) {
    return DonationOf(fields, DonateEquip{ConditionIn(fields, "star"), fields.Get("part").Or(0)});
  });
  client.Export("DonateMaterial").Factory([](LuaTable fields) {
    return DonationOf(fields, DonateMaterial{fields.Get("mtrIds").Or(std::vector<int>())});
  });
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
  client.exports->Records<ChangeIconWindowArgs, GuildMissionData>();
  ExportDonations(client);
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
