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

/// Steps of the client's own way, which scripts may take one by one.
void ExportDutySteps(Client& client) {
  using Guild = ServerGuildData;
  client.Export<Guild>()
      .Function("InitGuildDutyData", &Guild::OnDutyInfo<GameMessage_GCGuildDutyInfoRET>)
      .Function("RefreshDutyPersonalMissions", &Guild::UpdateGuildDutyInfo)
      .Function("RefreshMissionState",
                [](Guild& guild, GuildMissionData& slot, const GuildPersonalMissionData& mission) {
                  slot.missionState = StateOf(mission);
                  guild.OnMissionStateNotify(mission);
                })
      .Function("RefreshMissionState",  // the duty's own slots are tables to scripts
                [](Guild& guild, const LuaTable& slot, const GuildPersonalMissionData& mission) {
                  slot.Set("missionState", StateOf(mission));
                  guild.OnMissionStateNotify(mission);
                })
      .Function("RefreshDutyState", [](Guild&, GuildDutyData& duty, SecretDutyState state) { duty.dutyState = state; })
      .Function("RefreshDutyBoxState", [](Guild&, GuildDutyData& duty, BoxStatus state) { duty.dutyBoxState = state; });
}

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

/// Lets scripts read one field of what is wanted. It is nil for another kind of donation.
template <class Kind, class Field>
auto WantedField(Field Kind::*field) {
  return [field](const DonateData& data) {
    const Kind* wanted = std::get_if<Kind>(&data.wanted);
    return wanted ? std::optional(wanted->*field) : std::nullopt;
  };
}

std::optional<DonateCondition> WantedCondition(const DonateData& data, DonateCondition DonateHero::*of) {
  const auto* piece = std::get_if<DonateEquip>(&data.wanted);
  return piece && of == &DonateHero::star ? piece->star : WantedField(of)(data);
}

void ExportWhatIsWanted(Client& client) {
  auto record = client.Export<DonateData>();
  record.Property("part", WantedField(&DonateEquip::part))
      .Property("mtrIds", WantedField(&DonateMaterial::mtrIds))
      .Property("donateType", [](const DonateData& data) {
        enum { hero, equip, material };
        return int{std::holds_alternative<DonateHero>(data.wanted)    ? hero
                   : std::holds_alternative<DonateEquip>(data.wanted) ? equip
                                                                      : material};
      });
  for (const auto& [name, field] :
       {std::pair("star", &DonateHero::star), {"level", &DonateHero::level}, {"quality", &DonateHero::quality}}) {
    const auto part = [of = field](auto member) {
      return [=](const DonateData& data) {
        const auto condition = WantedCondition(data, of);
        return condition ? std::optional(*condition.*member) : std::nullopt;
      };
    };
    record.Property(Format("{0}Refer", name), part(&DonateCondition::refer));
    record.Property(Format("{0}Comparison", name), part(&DonateCondition::comparison));
  }
}

/// To scripts each kind is a record of its own: `DonateEquip{missionId = 601, tarCount = 1, starRefer = 3, part = 1}`.
void ExportDonations(Client& client) {
  ExportWhatIsWanted(client);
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
  client.exports->Records<GuildInfoArgs, ApplyInfoArgs, GuildListArgs, SearchGuildArgs, GuildMemberInfoArgs,
                          GuildUseArgs, RefreshGuildData, RefreshGuildEffect, RefreshGuildPlanData, DonateShakeData>();
  client.exports->Records<ChangeIconWindowArgs, GuildMissionData, HunterWindowData>();
  ExportDonations(client);
  ExportRecord<ServerGuildData>(client, "guildData");
  client.Export<ServerDataManager>().Function(
      "ClearGuildData", [](ServerDataManager&) { Mirror<ServerGuildData>().UpdateGuildInfo({}); });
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
               &Guild::mCurrentSecretDutyInfo, &Guild::currentAgreeType, &Guild::mCurrentSetType>()
      .Function("InitGuildData",
                [](Guild& guild, const GameMessage_GCGuildInfoRET& reply) {
                  guild.UpdateGuildInfo(reply.guildinfo.Has() ? std::optional(*reply.guildinfo) : std::nullopt);
                })
      .Function("ClueParamToMissinName", [](Guild&, int level) { return ClueParamToMissinName(level); });
  ExportDutySteps(client);
  ExportGuildRequests(client);
}

}  // namespace vextor
