/*
 * Checks the client's copy of the player's teams and how it stays in step with the server. The
 * first tests feed replies straight into the copy; the later ones run against the simulated server
 * and break or refuse requests on purpose. Much of it is about lending: SendWithOthers stores
 * other heroes in team one, starts the fight once they are stored, and then puts the player's own
 * team back. The own team must survive every failure tried on that way.
 */
#include "framework/tables/LocalizedDataTool.h"
#include "game/account/FetchChain.h"
#include "game/team/ServerTeamData.h"
#include "game/team/TeamEvents.h"
#include "game/unit/ServerHeroData.h"
#include "practice/server/Belongings.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;

class TeamMirror : public MirrorTest {
 protected:
  TeamMirror() {
    // Team 2 is absent and team 3 has no name or heroes, so the client has gaps to fill. The first
    // two places of a team are not for ordinary heroes.
    Receive(GameMessage_GCFetchTeamRet{
        .mainteamtag = 1,
        .team_info_list = {{.tag = 1, .name = "T1", .heroes = {10, 11, 12, 13, 14, 15}}, {.tag = 3}}});
  }

  ServerTeamData& teams = Mirror<ServerTeamData>();
};

TEST_F(TeamMirror, CompletesTheTeamsOnTheClientOnly) {
  // The missing team takes 10 and 11 from team 1 and leaves its four hero places empty. It exists
  // on the client alone, which is why the lookup among the server's teams finds nothing.
  EXPECT_THAT(teams.GetTeamInfoByTag(2)->heroes, ElementsAre(10, 11, 0, 0, 0, 0));
  EXPECT_EQ(teams.GetServerTeamInfoByTag(2), nullptr);
  EXPECT_EQ(*teams.GetTeamInfoByTag(3)->name, LocalizedDataTool::GetString("HERO_TEAM_DEFAULTNAME3"));
  EXPECT_EQ(teams.GetTeamInfoByTag(TEAM_TAG_PVC_DEFENSE), nullptr);
}

TEST_F(TeamMirror, ALaterFetchThatIsRefusedLeavesThemAsTheyAre) {
  // The chain is finished first, so the refused reply counts as a later fetch and must not wipe
  // the teams already there.
  FetchChain::Instance().Finish();
  Receive(GameMessage_GCFetchTeamRet{.result = 5});
  EXPECT_NE(teams.GetTeamInfoByTag(1), nullptr);
}

TEST_F(TeamMirror, RenamesTeamOneOnce) {
  teams.FirstTimeChangeOneTeamName();
  // The second call must send nothing, even though the first has had no answer yet.
  teams.FirstTimeChangeOneTeamName();
  const auto sent = Sent<GameMessage_CGSubmitTeam>();
  ASSERT_EQ(sent.size(), 1u);
  EXPECT_EQ(*sent[0].team_info->name, LocalizedDataTool::GetString("HERO_TEAM_DEFAULTNAME1"));
}

TEST_F(TeamMirror, ABlessingIsOfferedToThePlayersOwnShare) {
  // Among three players the leader brings 12 and 13, while another member offers 13, 14 and 15.
  // The places 10 and 11 come along in both cases.
  teams.SetSecreAreaTeamInfo(nullptr, {{.isLeader = true, .playerCount = 3}});
  EXPECT_THAT(teams.blessTeamInfo->heroes, ElementsAre(10, 11, 12, 13));
  teams.SetSecreAreaTeamInfo(nullptr, {{.isLeader = false, .playerCount = 3}});
  EXPECT_THAT(teams.blessTeamInfo->heroes, ElementsAre(10, 11, 13, 14, 15));
  EXPECT_EQ(teams.GetSecreAreaTeamInfo()->heroes.size(), 6u);
}

using SavingTeams = GameTest;

TEST_F(SavingTeams, EachSwitchOfTheMainTeamHasItsOwnAnswer) {
  EnterCity();
  Advance(1);
  ServerTeamData& teams = Mirror<ServerTeamData>();
  int turnedBack = 0;
  const Subscription listening = RegisterEvent(OnMainTeamRefused, [&] { ++turnedBack; });
  server.On<GameMessage_CGSetMainTeamTag>([](practice::Player&, const GameMessage_CGSetMainTeamTag& request) {
    return GameMessage_CGSetMainTeamTagRET{.result = request.tag == TEAM_TAG_THREE ? 5 : 0};
  });
  // Both requests leave before either is answered. Team two is accepted and team three refused, so
  // the client falls back to two, the last one the server took, and not to the team it started
  // with.
  for (const TeamTag tag : {TEAM_TAG_TWO, TEAM_TAG_THREE}) teams.SendSetMainTeamTag(tag);
  Advance(1);
  EXPECT_EQ(turnedBack, 1);
  EXPECT_EQ(teams.MainTag(), TEAM_TAG_TWO);
  // Here the refused request is the older one. Its answer must neither undo the newer choice nor
  // raise a notice, so the count stays at 1.
  for (const TeamTag tag : {TEAM_TAG_THREE, TEAM_TAG_ONE}) teams.SendSetMainTeamTag(tag);
  Advance(1);
  EXPECT_EQ(turnedBack, 1) << "the latest has been accepted";
  EXPECT_EQ(teams.MainTag(), TEAM_TAG_ONE);
}

TEST_F(SavingTeams, AfterACutThePlayerSeesWhoWouldFight) {
  EnterCity();
  practice::Belongings& own = practice::Belongings::Of(*server.AccountOf("veteran").player);
  ServerTeamData& teams = Mirror<ServerTeamData>();
  // Team two has to be stored on the server before it can become the main team.
  teams.SubMitTeam(TEAM_TAG_TWO);
  Advance(1);
  int turnedBack = 0;
  const Subscription listening = RegisterEvent(OnMainTeamRefused, [&] { ++turnedBack; });
  // A cut loses the request, so the server keeps team one. A lost answer means the server has
  // already switched to team two. The client cannot tell these apart by itself, so after
  // reconnecting it must show what the server holds, and it reports the failed switch once in both
  // cases.
  for (const auto fault : {practice::Fault::Cut, practice::Fault::LostAnswer}) {
    server.Inject(GameMessage_CGSetMainTeamTag::messageId, fault);
    teams.SendSetMainTeamTag(TEAM_TAG_TWO);
    Tap("WarningWindow", "OKButton2");
    Advance(3);
    EXPECT_EQ(std::exchange(turnedBack, 0), 1);
    EXPECT_EQ(teams.MainTag(), fault == practice::Fault::Cut ? TEAM_TAG_ONE : TEAM_TAG_TWO);
  }
  TeamInfo fewer = own.teams[0];
  fewer.heroes[2] = 0;
  // The server has stored the smaller team although its answer is lost, so after reconnecting the
  // client must show that team.
  server.Inject(GameMessage_CGSubmitTeam::messageId, practice::Fault::LostAnswer);
  teams.SendSubmitTeam(fewer);
  Tap("WarningWindow", "OKButton2");
  Advance(3);
  EXPECT_EQ(teams.GetTeamInfoByTag(TEAM_TAG_ONE)->heroes, fewer.heroes);
}

TEST_F(SavingTeams, OthersFightOnceTheyAreStoredAndThePlayersTeamAlwaysComesBack) {
  EnterCity();
  const auto stored = [this] { return practice::Belongings::Of(*server.AccountOf("veteran").player).teams[0].heroes; };
  const std::vector<int64_t> own = stored(), others{own[0], own[1], 0, 0, 0, own[2]};
  ServerTeamData& teams = Mirror<ServerTeamData>();
  const auto store = GameMessage_CGSubmitTeam::messageId;
  struct Case {
    // The first action prepares the answer to the others being stored, the second one the answer
    // to the way back. The count is the number of fights expected; zero means that the others
    // never came to fight.
    const char* name;
    Action before, inFight;
    int fights = 0;
  };
  const Case cases[] = {
      {"nothing comes between", {}, {}, 1},
      {"the server refuses them", [&] { server.Refuse(store, 5); }},
      {"it stays silent", [&] { server.Inject(store, practice::Fault::Silence); }},
      {"the connection goes before they are stored", [&] { server.Inject(store, practice::Fault::Cut); }},
      {"it goes behind them", [&] { server.Inject(store, practice::Fault::LostAnswer); }},
      {"it goes behind the fight", {}, [&] { server.Inject(store, practice::Fault::Cut); }, 1},
      {"the way back is refused at first", {}, [&] { server.Refuse(store, 5); }, 1},
  };
  for (const Case& one : cases) {
    SCOPED_TRACE(one.name);
    int fights = 0;
    if (one.before) one.before();
    teams.SendWithOthers(others, [&] {
      ++fights;
      EXPECT_THAT(stored(), testing::ElementsAreArray(others));
      if (one.inFight) one.inFight();
    });
    // Nothing may start at once, because the fight has to wait for the server's answer.
    EXPECT_EQ(fights, 0);
    // Long enough for a silent server to be noticed. Only some of the cases bring up the warning,
    // so it is confirmed only if it is there.
    Advance(15);
    if (Find("WarningWindow", "OKButton2").Shown()) Tap("WarningWindow", "OKButton2");
    Advance(3);
    EXPECT_EQ(fights, one.fights);
    EXPECT_THAT(stored(), testing::ElementsAreArray(own));
    EXPECT_EQ(teams.GetTeamInfoByTag(TEAM_TAG_ONE)->heroes, own);
  }

  server.Refuse(store, 5);
  teams.SendWithOthers(others, [] { FAIL(); });
  Advance(1);
  // The player now chooses the very heroes that were refused as a loan. They must stay, so putting
  // the old team back would be wrong even though the lineup is the same as the lent one.
  teams.SendSubmitTeam({.tag = TEAM_TAG_ONE, .heroes = others});
  Advance(3);
  EXPECT_THAT(stored(), testing::ElementsAreArray(others)) << "the player has seated the same for good";

  teams.SubMitTeam(TEAM_TAG_TWO);
  Advance(1);
  int fights = 0;
  // The switch has no answer yet when the fight is requested. Heroes lent to team one would not be
  // the ones to fight once the server takes team two, so no fight may begin.
  teams.SendSetMainTeamTag(TEAM_TAG_TWO);
  teams.SendWithOthers(others, [&] { ++fights; });
  Advance(3);
  EXPECT_EQ(fights, 0) << "the server already takes team two";
}

TEST_F(SavingTeams, WhoIsGoneMeanwhileDoesNotComeBackWithTheOthers) {
  EnterCity();
  // This is a reference into the server's data and follows each change, while the next line keeps
  // a copy of the team as it was.
  const std::vector<int64_t>& stored = practice::Belongings::Of(*server.AccountOf("veteran").player).teams[0].heroes;
  const std::vector<int64_t> own = stored;
  Mirror<ServerHeroData>().RemoveNormalHero(own[5]);
  // The hero in the last place was removed beforehand. On the way back that place has to be 0,
  // since the remembered team would otherwise name a hero the player no longer has.
  Mirror<ServerTeamData>().SendWithOthers({own[0], own[1], 0, 0, own[4], 0}, [] {});
  Advance(3);
  EXPECT_THAT(stored, ElementsAre(own[0], own[1], own[2], own[3], own[4], 0));
}

TEST_F(SavingTeams, ATeamThatTheServerDoesNotTakeBackYetOutlastsFurtherFights) {
  EnterCity();
  TeamInfo& stored = practice::Belongings::Of(*server.AccountOf("veteran").player).teams[0];
  const std::vector<int64_t> own = stored.heroes;
  bool refuses = true, refusesAll = false;
  server.On<GameMessage_CGSubmitTeam>([&](practice::Player&, const GameMessage_CGSubmitTeam& request) {
    // The first flag turns back only the player's own lineup, so lent teams are stored but the way
    // back fails. The second one refuses everything.
    if (refusesAll || (refuses && request.team_info->heroes == own)) return GameMessage_GCSubmitTeamRet{.result = 5};
    stored = *request.team_info;
    return GameMessage_GCSubmitTeamRet{};
  });
  ServerTeamData& teams = Mirror<ServerTeamData>();
  // After the first round the server still holds a lent team. The second fight must not take that
  // one for the player's own, or the real team would be lost.
  for (const int place : {2, 3}) {
    teams.SendWithOthers({own[0], own[1], own[place], 0, 0, 0}, [] {});
    Advance(2);
    EXPECT_NE(stored.heroes, own);
  }
  // Now the others cannot be stored either, so their fights must not start. Neither the refusal
  // nor the cut may make the client forget the team it still owes the server.
  refusesAll = true;
  teams.SendWithOthers({own[0], own[1], own[4], 0, 0, 0}, [] { FAIL(); });
  Advance(2);
  server.Inject(GameMessage_CGSubmitTeam::messageId, practice::Fault::Cut);
  teams.SendWithOthers({own[0], own[1], own[5], 0, 0, 0}, [] { FAIL(); });
  Tap("WarningWindow", "OKButton2");
  Advance(3);
  refusesAll = false;
  teams.SendWithOthers({own[0], own[1], own[4], 0, 0, 0}, [] {});
  Advance(2);
  // The server accepts the own team again, and fetching the teams is enough to have it sent back
  // after all the fights in between.
  refuses = false;
  teams.RequireData();
  Advance(1);
  EXPECT_EQ(stored.heroes, own);
}

}  // namespace
}  // namespace vextor
