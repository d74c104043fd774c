#include "framework/tables/LocalizedDataTool.h"
#include "game/account/AccountEvents.h"
#include "game/account/FetchChain.h"
#include "game/team/ServerTeamData.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;

class TeamMirror : public MirrorTest {
 protected:
  TeamMirror() {
    Receive(GameMessage_GCFetchTeamRet{
        .mainteamtag = 1,
        .team_info_list = {{.tag = 1, .name = "T1", .heroes = {10, 11, 12, 13, 14, 15}}, {.tag = 3}}});
  }

  ServerTeamData& teams = Mirror<ServerTeamData>();
};

TEST_F(TeamMirror, CompletesTheTeamsOnTheClientOnly) {
  EXPECT_THAT(teams.GetTeamInfoByTag(2)->heroes, ElementsAre(10, 11, 0, 0, 0, 0));
  EXPECT_EQ(teams.GetServerTeamInfoByTag(2), nullptr);
  EXPECT_EQ(*teams.GetTeamInfoByTag(3)->name, LocalizedDataTool::GetString("HERO_TEAM_DEFAULTNAME3"));
  EXPECT_EQ(teams.GetTeamInfoByTag(TEAM_TAG_PVC_DEFENSE), nullptr);
}

TEST_F(TeamMirror, ALaterFetchThatIsRefusedLeavesThemAsTheyAre) {
  FetchChain::Instance().Finish();
  Receive(GameMessage_GCFetchTeamRet{.result = 5});
  EXPECT_NE(teams.GetTeamInfoByTag(1), nullptr);
}

TEST_F(TeamMirror, RenamesTeamOneOnce) {
  teams.FirstTimeChangeOneTeamName();
  teams.FirstTimeChangeOneTeamName();
  const auto sent = Sent<GameMessage_CGSubmitTeam>();
  ASSERT_EQ(sent.size(), 1u);
  EXPECT_EQ(*sent[0].team_info->name, LocalizedDataTool::GetString("HERO_TEAM_DEFAULTNAME1"));
}

TEST_F(TeamMirror, ARefusalThatMayBeOfOneAmongSeveralIsClearedUpByTheServer) {
  teams.SendSetMainTeamTag(TEAM_TAG_TWO);
  Receive(GameMessage_CGSetMainTeamTagRET{.result = 5});
  EXPECT_THAT(Sent<GameMessage_CGFetchTeam>(), testing::IsEmpty());

  teams.SendSetMainTeamTag(TEAM_TAG_TWO);
  teams.SendSetMainTeamTag(TEAM_TAG_THREE);
  Receive(GameMessage_CGSetMainTeamTagRET{});
  EXPECT_EQ(teams.MainTag(), TEAM_TAG_THREE);
  Receive(GameMessage_CGSetMainTeamTagRET{.result = 5});
  EXPECT_THAT(Sent<GameMessage_CGFetchTeam>(), testing::SizeIs(1));

  int turnedBack = 0;
  const Subscription listening = teams.mainTeamRefused.Connect([&] { ++turnedBack; });
  Receive(GameMessage_GCFetchTeamRet{.mainteamtag = 2});
  EXPECT_EQ(teams.MainTag(), TEAM_TAG_TWO);
  teams.SendSetMainTeamTag(TEAM_TAG_ONE);
  InvokeEvent(OnReconnected);
  EXPECT_EQ(turnedBack, 2) << "with the server's word, and when the answer was lost";
}

TEST_F(TeamMirror, ABlessingIsOfferedToThePlayersOwnShare) {
  teams.SetSecreAreaTeamInfo(nullptr, {{.isLeader = true, .playerCount = 3}});
  EXPECT_THAT(teams.blessTeamInfo->heroes, ElementsAre(10, 11, 12, 13));
  teams.SetSecreAreaTeamInfo(nullptr, {{.isLeader = false, .playerCount = 3}});
  EXPECT_THAT(teams.blessTeamInfo->heroes, ElementsAre(10, 11, 13, 14, 15));
  EXPECT_EQ(teams.GetSecreAreaTeamInfo()->heroes.size(), 6u);
}

}  // namespace
}  // namespace vextor
