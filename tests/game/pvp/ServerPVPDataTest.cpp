#include "framework/script/ScriptedWindows.h"
#include "framework/windows/WindowTargets.h"
#include "game/battle/BattleExits.h"
#include "game/battle/BattleRoom.h"
#include "game/pvp/PVPFunctionState.h"
#include "game/pvp/ServerPVPData.h"
#include "game/unlock/UnlockTables.h"
#include "tests/game/room/Unanswered.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;

class LiveMatches : public RulesTest {
 protected:
  struct Scripted : EnforceWindowOf<LuaEnforceWindowArgs> {
    using EnforceWindowOf::args;
    void Refresh() override {}
  };

  LiveMatches() {
    LeaveUnanswered<GameMessage_CGFriendPVPInvite, GameMessage_CGFriendPVPAgree, GameMessage_CREnterRoom,
                    GameMessage_CRSelectBattleHero, GameMessage_CGRequestMatchingInfo>(server);
    Constants({{"compare_wait_time", 15}, {"compare_wait_cd", 10}});
    for (const auto popup : {question, search}) world.client.Popup(popup, Make<Scripted>);

    StandInTheCity();
  }

  void ChallengedBy(int64_t guid) { pvp.OnGCFriendPVPInviteRET({.sourceguid = guid}); }
  void Answered(int reply) { pvp.OnGCFriendPVPAgreeRET({.reply = reply, .playerguid = 1}); }

  /// Whose challenge is on the screen, or 0.
  static int64_t Challenger() {
    const auto* popup = dynamic_cast<Scripted*>(Windows().FindEnforceWindow(question));
    return popup ? popup->args.param.at(0).Table().Get("sourceguid").Or(int64_t{0}) : 0;
  }

  static constexpr auto question = EnforceWindowPage::PVPInviteAgreeWindow, search = EnforceWindowPage::PVPSearchWindow;
  ServerPVPData& pvp = Mirror<ServerPVPData>();
};

TEST_F(LiveMatches, ChallengesWaitForTheCityUnlessTheyRunOut) {
  world.client.Page(WindowPage::PVPChooseHeroWindow, Make<PageWindow>);
  Windows().GoToPage(WindowPage::PVPChooseHeroWindow);
  pvp.OnRCUpdateSelectHeroInfo({.remainSecs = 12});
  ChallengedBy(2);
  SkipSeconds(10);
  for (const int64_t guid : {3, 4, 5, 6}) ChallengedBy(guid);
  EXPECT_EQ(Challenger(), 0);

  SkipSeconds(5);
  Windows().BackMainCity();
  InvokeEvent(MessageDefine::OnMainCityWindowShow);
  EXPECT_EQ(Challenger(), 3);
  Answered(1);
  EXPECT_EQ(Challenger(), 4);
  Answered(0);
  EXPECT_EQ(Challenger(), 0);
  std::vector<int64_t> refused;
  for (const auto& sent : Sent<GameMessage_CGFriendPVPAgree>())
    refused.push_back(sent.reply == 1 ? *sent.sourceguid : 0);
  EXPECT_THAT(refused, ElementsAre(5, 6));
}

TEST_F(LiveMatches, AChallengeThatHasRunOutMakesRoomForTheNext) {
  for (const int64_t guid : {2, 3, 4}) ChallengedBy(guid);
  pvp.OnGCFriendPVPCancelRET({});
  EXPECT_EQ(Challenger(), 3);
  Windows().CloseEnforceWindow(question);
  SkipSeconds(15);
  ChallengedBy(5);
  EXPECT_EQ(Challenger(), 5);
}

TEST_F(LiveMatches, AChallengerIsBusyUntilRefusedAndRestsLonger) {
  pvp.OnGCFriendPVPInviteRET({.invite = true});
  EXPECT_TRUE(Windows().IsEnforceWindowOpen(search));
  EXPECT_TRUE(pvp.WhyNotChallenged());
  pvp.OnGCFriendPVPAgreeRET({.reply = 1, .playerguid = 2, .sourcename = "Lin"});
  EXPECT_EQ(Toast(), Says("COMPARE_REFUSE_PROMPT", "Lin"));
  EXPECT_FALSE(Windows().IsEnforceWindowOpen(search));
  EXPECT_FALSE(pvp.WhyNotChallenged());

  pvp.SendFriendPVPInvite(2, FListType_Friend);
  EXPECT_EQ(Toast(), Says("COMPARE_INVITE_CD"));
  SkipSeconds(10);
  pvp.SendFriendPVPInvite(2, FListType_Friend);
  EXPECT_EQ(Sent<GameMessage_CGFriendPVPInvite>().size(), 1u);
}

TEST_F(LiveMatches, TheSearchMayShowTheOpponentBeforeTheHeroesAreChosen) {
  constexpr auto choice = WindowPage::PVPChooseHeroWindow;
  world.client.Page(choice, Make<PageWindow>);
  pvp.OnFightMatching({});
  pvp.OnGCMatchingRET({.roomGuid = 70, .roomServerId = 2});
  Advance(3);
  EXPECT_FALSE(OnPage(choice));
  Windows().CloseEnforceWindow(search);
  Advance(0.1);
  EXPECT_TRUE(OnPage(choice));
}

TEST_F(LiveMatches, ThePagesScriptsFollowAMatchFromItsRoomToItsEnd) {
  pvp.OnRCUpdateSelectHeroInfo({.readyStatus = {true}, .playerguids = {1}});  // from the room of a team, before it
  pvp.OnGCMatchingRET(
      {.roomGuid = 70,
       .roomServerId = 2,
       .pvpplayers = {{.battlePlayers = {{.guid = 9, .playername = "Lin"}}}, {}, {.battlePlayers = {{.guid = 1}}}}});
  pvp.OnRCUpdateSelectHeroInfo({.readyStatus = {true}, .playerguids = {9, 1}, .remainSecs = 30});
  Script(R"(local pvp = mirror.PvpData
            assert(pvp:GetEnemyPlayerInfo().playername == "Lin" and pvp:GetSelfPlayerInfo().guid == 1)
            assert(pvp:GetEnemyReadyStatus() and not pvp:GetSelfReadyStatus() and pvp:GetEnemyTeamDetailInfo() == nil)
            pvp:SelectBattleHero(5, 2)
            pvp:SendGetPVPMainData()
            pvp:ClearData()
            assert(pvp:GetEnemyPlayerInfo() == nil and pvp:GetRemainSecs() == 0)
            local head = PVPPlayerHeadData()
            head:Init("Lin", 9, 1, 30, 2)
            assert(head.level == 30 and head.portraitFrame == 2))");
  EXPECT_EQ(Sent<GameMessage_CREnterRoom>().at(0).roomguid, 70);
  EXPECT_EQ(Sent<GameMessage_CRSelectBattleHero>().at(0).roomGuid, 70);
}

TEST_F(LiveMatches, ADuelEndsOnlyWithTheResultOfItsOwnRoom) {
  struct Outcome : EnforceWindowOf<PVPBattleEndArg> {
    using EnforceWindowOf::args;
    void Refresh() override {}
  };
  constexpr auto popup = EnforceWindowPage::PVPBattleEndWindow;
  world.client.Popup(popup, Make<Outcome>);
  BattleRoom battle(ModType::Battle_PVP);
  battle.roomGuid = 70;

  pvp.OnGCFriendPVPFightRseultRET({.succeed = 1, .roomGuid = 69});
  pvp.OnGCFriendPVPFightRseultRET({.succeed = 0, .roomGuid = 70});
  const auto* first = dynamic_cast<Outcome*>(Windows().FindEnforceWindow(popup));
  EXPECT_TRUE(first && first->args.result);
}

TEST_F(LiveMatches, ANewSeasonWithoutAStandingLeavesNone) {
  pvp.OnGetNewSeason({.matchinginfo = MatchingInfo{.duanlevel = 2}});
  EXPECT_TRUE(pvp.GetMatchingInfo());
  pvp.OnGetNewSeason({});
  EXPECT_FALSE(pvp.GetMatchingInfo());
}

TEST_F(LiveMatches, OpeningTimesShowHoursAndMinutes) {
  const LoadedTable<EntranceUnlockDataSet> hours{R"({"DailySystemControlList": [
      {"id": 1, "opentype": 1, "openstarttime1": "12:00", "openendtime1": "14:30:00"}]})"};
  EXPECT_EQ(GetPVPOpenTime(1), "12:00-14:30");
  EXPECT_EQ(GetPVPOpenTime(2), "");
}

}  // namespace
}  // namespace vextor
