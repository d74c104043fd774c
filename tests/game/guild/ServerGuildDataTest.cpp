#include "game/chat/ServerChatData.h"
#include "game/guild/GuildEvents.h"
#include "game/guild/GuildPeople.h"
#include "game/guild/GuildRequests.h"
#include "game/guild/GuildTables.h"
#include "game/guild/ServerGuildData.h"
#include "game/unit/ServerHeroData.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;

class GuildMirror : public RulesTest {
 protected:
  static constexpr int president = 1, officer = 2, member = 5;

  GuildMirror() {
    // The server knows no role here, and would hang up.
    server.OnSession<GameMessage_CGGuildMemberList>([](auto&, auto&) { return GameMessage_GCGuildMemberListRET{}; });
    server.OnSession<GameMessage_CGGuildDutyInfo>([](auto&, auto&) { return GameMessage_GCGuildDutyInfoRET{}; });
    server.OnSession<GameMessage_CGSetGuildInfo>([](auto&, auto&) { return GameMessage_GCSetGuildInfoRET{}; });
    Receive(GameMessage_GCGuildInfoRET{.guildinfo = guildInfo{.guid = 1234, .role = officer, .checkin = 1}});
    EXPECT_EQ(Sent<GameMessage_CGGuildMemberList>().size(), 1u);
    Receive(GameMessage_GCGuildMemberListRET{.memberinfo = {{.guid = 2, .role = president, .last_logout_time = 1000},
                                                            {.guid = 3, .role = member, .last_logout_time = 2000},
                                                            {.guid = 4, .name = "Lin", .role = member},
                                                            {.guid = 5, .role = officer},
                                                            {.guid = 1, .role = officer, .last_logout_time = 5},
                                                            {.guid = 6},
                                                            {.guid = 7}}});
  }

  std::vector<int64_t> Members() const {
    std::vector<int64_t> guids;
    for (const guildmemberInfo& one : guild.mMemberlist) guids.push_back(one.guid);
    return guids;
  }

  static void TakeUpDuty() {
    const std::vector<int> zeros(4);
    Receive(GameMessage_GCGuildDutyInfoRET{
        .secretdutyinfo =
            GuildSecretDutyInfo{
                .sn = 7, .subprogress = zeros, .clues = zeros, .clueparams = zeros, .icons = zeros, .dialogs = zeros},
        .personaldutyinfo = GuildPersonalDutyInfo{.missions = {{.missionid = 50}, {.missionid = 51, .classify = 2}}}});
  }
  static void Progress(int slot, int count, BoxStatus box = BOX_STATUS_NONE) {
    Receive(
        GameMessage_GCGuildDutyDataChangeNotifyRET{.player_guid = 4, .param1 = slot, .param2 = count, .param3 = box});
  }

  LoadedTable<GuildDataSet> table{R"({
      "GuildConstanList": [{"name": "PresidentID", "value": "1"}, {"name": "MemberID", "value": "5"}],
      "GuildPowerConfigList": [{"id": 2, "title": "officer", "allowin": 1, "auto": 2}, {"id": 5}]})"};
  LoadedTable<GuildDutyDataSet> duties{R"({"GuildDutyMainList": [{"id": 2, "count": 3}]})"};
  ServerGuildData& guild = Mirror<ServerGuildData>();
};

TEST_F(GuildMirror, MembersComeAndGo) {
  EXPECT_THAT(Members(), ElementsAre(1, 5, 4, 3, 2));
  SendMsgAskApproveApplyGuild(6, GuildApproval_Admit);
  Receive(GameMessage_GCGuildApproveApplyRET{.playerguid = 6});
  EXPECT_THAT(Members(), ElementsAre(1, 5, 4, 6, 3, 2));
  EXPECT_TRUE(guild.HaveApplys());
  Receive(GameMessage_GCGuildApproveApplyRET{.result = 9, .playerguid = 7});
  EXPECT_FALSE(guild.HaveApplys());

  Receive(GameMessage_GCSetGuildRoleRET{.playerguid = 4, .role = president});
  EXPECT_EQ(guild.myGuildInfo->leader, "Lin");
  Receive(GameMessage_GCSetGuildRoleRET{.playerguid = 4, .role = -1});
  EXPECT_EQ(Toast(), Says("GUILD_KICK_SUCCESS", "Lin"));
  EXPECT_EQ(guild.myGuildInfo->member, 5);
  EXPECT_EQ(guild.GuidToName(4), "4");
}

TEST_F(GuildMirror, MembersSortByNameAsAReaderWould) {
  std::vector<guildmemberInfo> members;
  for (const char* name : {"bob", "张三", "Anna", "阿宝", "Carl", "李四"}) members.push_back({.name = name});
  SortMembers(members, MemberColumn::Name, /*ascending=*/true);
  std::vector<std::string> names;
  for (const guildmemberInfo& member : members) names.push_back(member.name);
  EXPECT_THAT(names, ElementsAre("阿宝", "李四", "张三", "Anna", "bob", "Carl")) << "阿 is read a, 李 li, 张 zhang";
}

TEST_F(GuildMirror, APresidentWhoStaysAwayCanBeReplaced) {
  TimeDataTool::SetServerTime(1000 + 2 * 3600);
  EXPECT_FALSE(guild.CheckBeLeader());
  SkipSeconds(1);
  EXPECT_TRUE(guild.CheckBeLeader());
  Receive(GameMessage_GCGuildInfoPushRET{.type = 2, .role = 404});
  EXPECT_FALSE(guild.CheckBeLeader());
}

TEST_F(GuildMirror, ARefusedNameIsNotConfirmedByTheNextChange) {
  guild.SetCurrentSetType(ESetGuildInfoType::GuildName);
  Receive(GameMessage_GCSetGuildInfoRET{.result = 9});
  Toast();
  Receive(GameMessage_GCSetGuildInfoRET{});
  EXPECT_EQ(Toast(), "");
  Script(R"(mirror:SendMsgAskSetGuild({declaration = "welcome"}))");
  EXPECT_EQ(Sent<GameMessage_CGSetGuildInfo>().at(0).guildinfo->declaration, "welcome");
  EXPECT_EQ(Toast(), Says("GUILD_CHANGE_DECLARATION"));
  EXPECT_TRUE(guild.myGuildInfo);
}

TEST_F(GuildMirror, AnApplicationHasThreeOutcomesBesideFailure) {
  Receive(GameMessage_GCLeaveGuildRET{});
  std::vector<int> states;
  const auto hearing = RegisterEvent(MessageDefine::OnAskJoinGuildRet,
                                     [&](const ApplyInfoArgs& news) { states.push_back(news.applyState); });
  for (const int result : {2103, 2121, 9, 0}) {
    Receive(GameMessage_GCApplyGuildRET{.result = result, .guildinfo = guildInfo{.guid = 8}});
    EXPECT_EQ(guild.myGuildInfo.has_value(), result == 0);
  }
  EXPECT_THAT(states, ElementsAre(0, -1, 1));

  const ShownDot dot(NoticeEnum::LDotSocialGuild);
  Frame();
  EXPECT_TRUE(dot.lit);
  Receive(GameMessage_GCGuildCheckInRET{});
  EXPECT_FALSE(dot.lit);
}

TEST_F(GuildMirror, DeedsMoveTheDutyOnAndAreToldInTheChat) {
  Progress(1, 1);  // there is no duty yet
  TakeUpDuty();
  EXPECT_EQ(guild.guildDutyData->sn, "12347");
  for (const int slot : {-1, 4, 1}) Progress(slot, 3);
  Progress(1, 4);  // beyond the target
  const auto& lines = Mirror<ServerChatData>().GuildData;
  ASSERT_EQ(lines.size(), 1u);
  EXPECT_EQ(lines[0]->Content, "3014");
  EXPECT_THAT(lines[0]->ChatParams, ElementsAre("Lin", "2", "3", "3"));

  Receive(GameMessage_GCPushGuildDutyInfoRET{.personaldutyinfo = GuildPersonalDutyInfo{.previous_rewards = {9}}});
  EXPECT_EQ(guild.guildDutyData->myGuildMissions[1].progress, 4);
  Script(
      "assert(mirror.guildData:haveLastRewards() and mirror.guildData.guildDutyData.myGuildMissions[2].progress == 4)");
  Receive(GameMessage_GCGuildInfoPushRET{.type = 1});
  EXPECT_FALSE(guild.haveLastRewards());
}

TEST_F(GuildMirror, EachRewardOfTheDutyLightsTheDotUntilItIsClaimed) {
  TakeUpDuty();
  const ShownDot dot(NoticeEnum::LDotGuildDuty);
  const auto claim = [&](GetGuildDutyRewardType type, int param) {
    EXPECT_TRUE(dot.lit) << type;
    Receive(GameMessage_GCGuildGetDutyRewardRET{.type = type, .param = param});
    EXPECT_FALSE(dot.lit) << type;
  };
  Progress(1, 3, BOX_STATUS_MAY);
  claim(GetGuildDutyRewardType_Classify, 2);
  Receive(GameMessage_GCPPushGuildDutyPersonalMissionDataRET{
      .missiondata = GuildPersonalMissionData{.missionid = 51, .missiontimes = 1}});
  claim(GetGuildDutyRewardType_Mission, 51);
  Receive(GameMessage_GCGuildDutyDataChangeNotifyRET{
      .type = GuildDataChangeNotifyType_SecretState, .param1 = 3, .param2 = 1});
  claim(GetGuildDutyRewardType_SecretDuty, 0);
  Receive(GameMessage_GCPushGuildDutyInfoRET{.personaldutyinfo = GuildPersonalDutyInfo{.previous_rewards = {9}}});
  claim(GetGuildDutyRewardType_Previous, 0);
}

TEST_F(GuildMirror, ADonatedHeroLeavesTheMirror) {
  Mirror<ServerHeroData>().AddNormalHero({{.guid = 8}, {.guid = 9}});
  Script("mirror:RequireGuildDonate(50, nil, {61}, {})");
  EXPECT_EQ(*Sent<GameMessage_CGDonate>().at(0).type, DONATE_EQUIP);
  Receive(GameMessage_GCDonateRET{.type = DONATE_HERO, .impactheroes = {{.guid = 8}}});
  EXPECT_TRUE(!Mirror<ServerHeroData>().GetNormalHero(8) && Mirror<ServerHeroData>().GetNormalHero(9));
}

}  // namespace
}  // namespace vextor
