// Whatever goes wrong between the start and the city, the player gets a question whose button leads on, and arrives
// with the whole state. The steps are those that an undisturbed journey takes, so a new one is covered by itself.
#include "engine/device/Input.h"
#include "framework/network/NetworkSystem.h"
#include "framework/protocol/MessageCatalogue.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/account/AccountEnums.h"
#include "game/account/AccountMessages.h"
#include "game/account/LoginMessages.h"
#include "game/account/ReconnectManager.h"
#include "game/player/PlayerMessages.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/team/TeamMessages.h"
#include "game/unit/ServerHeroData.h"
#include "practice/server/AccountReplies.h"
#include "tests/support/GameTest.h"

namespace vextor {
namespace {

using practice::Fault;
using practice::Visitor;
using testing::ElementsAre;
using testing::IsEmpty;

std::string TextOf(std::string_view key) { return LocalizedDataTool::GetString(key); }

/// Besides that the fetch has run to its end, which being in the city implies.
auto StateInBrief() {
  return std::tuple(Mirror<ServerPlayerData>().level(), Mirror<ServerHeroData>().GetAllHeroBase().size());
}

class WayToTheCity : public GameTest {
 protected:
  /// The ids of the requests so far, each once.
  std::vector<GameMessageDefine> TakeSteps() {
    std::vector<GameMessageDefine> steps;
    for (const ReceivedMessage& request : std::exchange(server.received, {})) {
      if (std::ranges::count(steps, request.Id()) == 0) steps.push_back(request.Id());
    }
    return steps;
  }

  /// Until the city has been quiet for longer than any time-out.
  void Arrive(Visitor& visitor) {
    do {
      const auto arrived = visitor.GoToCity();
      ASSERT_TRUE(arrived.has_value()) << arrived.error().reason;
    } while (!StaysInCity());
  }

  static bool StaysInCity() {
    const double end = Time::Now() + ConstantDataTool::GetFloatVal("login_timeout") + 1;
    while (Visitor::InCity() && Time::Now() < end) Loop::Instance().Step(0.25);
    return Visitor::InCity();
  }

  static std::string NameOf(GameMessageDefine id) { return std::string(MessageCatalogue::Instance().Find(id)->name); }
};

struct Trouble {
  const char* name;
  std::variant<Fault, int32_t> what;  ///< or a result to refuse with
};

class TroubleAtEveryStep : public WayToTheCity, public testing::WithParamInterface<Trouble> {
 protected:
  void Arrange(GameMessageDefine step) {
    const auto& what = GetParam().what;
    if (what.index() == 0) {
      server.Inject(step, std::get<Fault>(what));
    } else {
      server.Refuse(step, std::get<int32_t>(what));
    }
  }
};

TEST_P(TroubleAtEveryStep, OfAFirstStartEndsInTheCity) {
  Start();
  Visitor undisturbed("first", "第一位");
  ASSERT_NO_FATAL_FAILURE(Arrive(undisturbed));
  ASSERT_THAT(undisturbed.questions, IsEmpty());
  const auto wholeState = StateInBrief();
  const auto steps = TakeSteps();
  ASSERT_GE(steps.size(), 5 + 21);

  for (const GameMessageDefine step : steps) {
    SCOPED_TRACE(NameOf(step));
    const std::string name = Format("Role{0}", step);
    Arrange(step);
    world.StopClient();
    Start();
    Visitor visitor(name, name);
    ASSERT_NO_FATAL_FAILURE(Arrive(visitor));
    EXPECT_FALSE(server.FaultPending());
    EXPECT_LE(visitor.questions.size(), 2);
    EXPECT_EQ(Mirror<ServerPlayerData>().guid(), server.AccountOf(name).player->summoner.guid);
    if (std::holds_alternative<Fault>(GetParam().what)) {
      EXPECT_EQ(StateInBrief(), wholeState);
    }
  }
}

TEST_P(TroubleAtEveryStep, OfAReconnectionEndsInTheCity) {
  Start();
  Visitor visitor;
  ASSERT_NO_FATAL_FAILURE(Arrive(visitor));
  const auto wholeState = StateInBrief();
  TakeSteps();
  // A day has begun meanwhile, so each reconnection fetches all.
  int64_t& upToDate = server.AccountOf("veteran").player->upToDate;
  const auto missDay = [&] { upToDate -= 24 * 3600; };
  missDay();
  server.CutConnections();
  ASSERT_NO_FATAL_FAILURE(Arrive(visitor));
  const auto steps = TakeSteps();
  ASSERT_GE(steps.size(), 1 + 21);

  for (const GameMessageDefine step : steps) {
    SCOPED_TRACE(NameOf(step));
    Arrange(step);
    missDay();
    server.CutConnections();
    ASSERT_NO_FATAL_FAILURE(Arrive(visitor));
    EXPECT_FALSE(server.FaultPending());
    EXPECT_EQ(StateInBrief(), wholeState);
  }
}

INSTANTIATE_TEST_SUITE_P(, TroubleAtEveryStep,
                         testing::Values(Trouble{"Cut", Fault::Cut}, Trouble{"CutAfterTheReply", Fault::LostAnswer},
                                         Trouble{"Silence", Fault::Silence}, Trouble{"Restart", Fault::Restart},
                                         Trouble{"Refusal", 4711}),
                         [](const auto& info) { return info.param.name; });

TEST_F(WayToTheCity, APhoneMaySleepWhileAnyAnswerIsDue) {
  Visitor visitor("first", "第一位");
  const auto sleepInPlaceOfAnswer = [&](GameMessageDefine request) {
    visitor.GoUntil([this] { return !server.FaultPending(); }).value();
    Loop::Instance().Step(600);
    Advance(0.5);
    const auto asked = std::ranges::find(server.received, request, &ReceivedMessage::Id);
    return std::string(asked->frame.body);
  };
  Start();
  ASSERT_NO_FATAL_FAILURE(Arrive(visitor));
  for (const GameMessageDefine step : TakeSteps()) {
    SCOPED_TRACE(NameOf(step));
    const std::string name = Format("Role{0}", step);
    server.received.clear();
    server.Inject(step, Fault::Silence);
    world.StopClient();
    Start();
    visitor = Visitor(name, name);
    const std::string request = sleepInPlaceOfAnswer(step);
    SendEncoded(step, request, {.awaitReply = false});  // now the server answers
    Arrive(visitor);
    EXPECT_THAT(visitor.questions, IsEmpty());
  }

  server.received.clear();
  server.Inject(GameMessage_CGBuyStamina::messageId, Fault::Silence);
  Send(GameMessage_CGBuyStamina{});
  sleepInPlaceOfAnswer(GameMessage_CGBuyStamina::messageId);
  EXPECT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::TurningWaitWindow));
  server.Push(GameMessage_GCBuyStaminaRET{});
  Arrive(visitor);
  EXPECT_THAT(visitor.questions, IsEmpty());
}

TEST_F(WayToTheCity, AReconnectionLeavesThePlayerWhereTheyAre) {
  EnterCity();
  Windows().OpenEnforceWindow(EnforceWindowPage::PersonalWindow);
  server.CutConnections();
  server.AccountOf("veteran").player->summoner.charname = "改了名字";
  server.received.clear();
  Visitor visitor;
  Arrive(visitor);
  EXPECT_THAT(visitor.questions, ElementsAre(TextOf("ENQUIRE_RECONNECT")));
  EXPECT_THAT(server.Received<GameMessage_CLLogin>(), IsEmpty());
  EXPECT_THAT(server.Received<GameMessage_CGFetchTeam>(), IsEmpty());
  EXPECT_EQ(Mirror<ServerPlayerData>().name(), "改了名字");
  EXPECT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::PersonalWindow));
}

/// Its time-out is all that tells of a line on which no connection comes to stand.
TEST_F(WayToTheCity, NothingButTheNewConnectionLiftsItsWaitingScreen) {
  EnterCity();
  server.CutConnections();
  const auto agree = [] { return Stage::Instance().Tap(Find("WarningWindow", "OKButton2")).has_value(); };
  ASSERT_TRUE(AdvanceUntil(agree));
  const auto waiting = [] { return Windows().IsEnforceWindowOpen(EnforceWindowPage::TurningWaitWindow); };
  SendRoomLocal(GameMessage_GCAttrRefresh{});
  NetworkSystem::Instance().Tick();
  EXPECT_TRUE(waiting());
  Windows().CloseAllEnforceWindow();  // as a switch of modes does
  ReconnectManager::Instance().Update();
  EXPECT_TRUE(waiting());
  Visitor visitor;
  Arrive(visitor);
  EXPECT_THAT(visitor.questions, IsEmpty());
}

TEST_F(WayToTheCity, AServerThatIsDownIsAskedForAgainAndOnceBackWantsANewLogin) {
  EnterCity();
  server.Stop();
  Visitor visitor;
  visitor.GoUntil([&] { return visitor.questions.size() == 2; }).value();
  server.Start();
  Arrive(visitor);
  EXPECT_THAT(visitor.questions,
              ElementsAre(TextOf("ENQUIRE_RECONNECT"), TextOf("ENQUIRE_RECONNECT"), TextOf("RECONNECT_FAIL")));
}

TEST_F(WayToTheCity, ALoginServerThatIsDownAtTheStartIsTriedAgain) {
  server.Stop();
  Start();
  Visitor visitor;
  visitor.GoUntil([&] { return !visitor.questions.empty(); }).value();
  server.Start();
  Arrive(visitor);
}

TEST_F(WayToTheCity, ALoginElsewhereIsToldAsSuchAndTheQuestionCannotBeBackedOutOf) {
  EnterCity();
  const practice::Account& account = server.AccountOf("veteran");
  const GameMessage_CGLogin login{.verifycode = account.verifyCode, .accountguid = account.guid};
  TcpConnection elsewhere(server.Address(), {});
  Frame();
  elsewhere.Send(EncodeFrame({static_cast<int32_t>(login.messageId)}, Encode(login).value()));
  Advance(1);
  Input::Instance().Press(Key::Escape);
  Advance(1);

  Visitor visitor;
  Arrive(visitor);
  EXPECT_THAT(visitor.questions, ElementsAre(TextOf("LOGIN_ERR_PLAYER_LOGIN_KICK") + ":-11"));
}

TEST_F(WayToTheCity, DecliningToReconnectLeadsToTheLoginPage) {
  EnterCity();
  server.CutConnections();
  Tap("WarningWindow", "CancelButton");
  EXPECT_TRUE(Reach(ModType::Login));
}

TEST_F(WayToTheCity, ARoleThatIsCreatedButNeverLetInEndsInAQuestion) {
  server.OnSession<GameMessage_CGCreateSummoner>(
      [](practice::Session&, auto&) { return GameMessage_GCCreateSummonerRET{}; });
  Start();
  Visitor visitor("newcomer");
  visitor.GoUntil([&] { return !visitor.questions.empty(); }).value();
  EXPECT_THAT(visitor.questions, ElementsAre(TextOf("LOGINERROR_RESTART")));
}

TEST_F(WayToTheCity, EachRefusalOfALoginHasItsTextAndItsWayOn) {
  struct Case {
    GameMessageDefine request;
    int32_t result;
    std::string_view question;  // its key; none for a passing warning
    std::string_view suffix;
    size_t starts;
  };
  constexpr auto loginServer = GameMessage_CLLogin::messageId, gameServer = GameMessage_CGLogin::messageId;
  for (const Case& refusal : {Case{loginServer, LCLogin_ERR_SPECIALLOGINCODE, "", "", 1},
                              Case{loginServer, LCLogin_ERR_ACCOUNT_BAN, "LOGIN_BANACCOUNT", ":-18", 1},
                              Case{gameServer, GCLogin_ERR_SERVERBUSY, "LOGIN_SERVERBUSY", "", 1},
                              Case{gameServer, GCLogin_ERR_LOGINFAILED, "LOGINERROR_RESTART", ":-2", 2},
                              Case{gameServer, -13, "-13", ":-13", 2}}) {
    SCOPED_TRACE(refusal.result);
    world.StopClient();
    server.received.clear();
    server.Refuse(refusal.request, refusal.result);
    Start();
    Visitor visitor;
    visitor.GoToCity().value();
    std::vector<std::string> expected;
    if (!refusal.question.empty()) expected.push_back(TextOf(refusal.question).append(refusal.suffix));
    EXPECT_EQ(visitor.questions, expected);
    EXPECT_EQ(server.Received<GameMessage_CLAnnouncement>().size(), refusal.starts);
  }
}

/// The client keeps chats and settings under a role's id, and a practice server forgets who came first.
TEST_F(WayToTheCity, AnAccountHasTheSameIdWhoeverSignsInBefore) {
  const int64_t guid = server.AccountOf("Zoe").guid;
  practice::PracticeServer nextRun;
  EXPECT_NE(nextRun.AccountOf("Lin").guid, guid);
  EXPECT_EQ(nextRun.AccountOf("Zoe").guid, guid);
}

}  // namespace
}  // namespace vextor
