#include "engine/device/Input.h"
#include "framework/network/NetworkSystem.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LoadedTable.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/tables/TextTables.h"
#include "game/account/AccountMessages.h"
#include "game/account/AccountTables.h"
#include "game/account/LoginManager.h"
#include "game/account/RoleName.h"
#include "game/account/ServerListDataAgs.h"
#include "game/city/MarqueeArgs.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/sdk/SDKUtil.h"
#include "practice/server/ServerErrors.h"
#include "tests/support/GameTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

std::string Text(std::string_view key) { return LocalizedDataTool::GetString(key); }

std::vector<int64_t> Ids(const std::vector<serverinfo>& servers) {
  std::vector<int64_t> ids;
  for (const serverinfo& server : servers) ids.push_back(server.id);
  return ids;
}

TEST(ServerList, HidesSortsAndPreselects) {
  GameMessage_LCServerListRET reply{.servers = {{.id = 5, .priority = 1},
                                                {.id = 9, .priority = 1},
                                                {.id = 3, .priority = 7},
                                                {.id = 4, .isnew = true},
                                                {.id = 2, .isrecommend = true},
                                                {.id = 8, .isrecommend = true, .displaylevel = 1}},
                                    .recommendServer = 4};
  const auto ofReturner = ServerListDataAgs::For({.last_Serverids = {8, 5, 77, 3}}, reply);
  EXPECT_THAT(Ids(ofReturner.servers), ElementsAre(2, 4, 3, 9, 5));
  EXPECT_THAT(Ids(ofReturner.recommends), ElementsAre(2, 4));
  EXPECT_THAT(Ids(ofReturner.recents), ElementsAre(5, 3));
  EXPECT_EQ(ofReturner.Default()->id, 5);

  EXPECT_EQ(ServerListDataAgs::For({}, reply).Default()->id, 4);
  reply.recommendServer = 9;  // not among the recommended
  EXPECT_EQ(ServerListDataAgs::For({.accessLevel = 1}, reply).Default()->id, 8);
  EXPECT_EQ(ServerListDataAgs().Default(), nullptr);
}

TEST(RoleName, IsTwoToFourteenLettersWithNoDigitFirst) {
  for (const char* name : {"A1", "云中客", "여행자", "さくら", "一二三四五六七八九十一二三四"})
    EXPECT_TRUE(IsWellFormedRoleName(name)) << name;
  for (const char* name : {"A", "云", "1A", "a b", "[u]x", "Zoë", "ab\xFF", "一二三四五六七八九十一二三四五"}) {
    EXPECT_FALSE(IsWellFormedRoleName(name)) << name;
  }
}

class SigningIn : public GameTest {
 protected:
  void GoToServers(const std::string& account) {
    Start();
    practice::Visitor(account).GoUntil([] { return Find("LoginWindow", "beginButton").OnScreen(); }).value();
  }

  static std::string Warning() { return Find("PopWarningWindow", "WarningText").Text(); }
  static bool Showing(std::string_view window) {
    return AdvanceUntil([&] { return Stage::Instance().FindWindow(window); });
  }
};

TEST_F(SigningIn, TheNameIsRememberedAndThePasswordOnlySent) {
  Start();
  Tap("AnnouncementWindow", "btnClose");
  Tap("LoginWindow", "btnNullbutton");
  Tap("LoginWindow", "neginButton");
  EXPECT_EQ(Warning(), Text("ACCOUNT_EMPTY"));

  GameEngine::Instance().config.Debug = true;
  Type("LoginWindow", "NameInput", "mei");
  Type("LoginWindow", "PassWordInput", "open-sesame");
  server.Refuse(GameMessage_CLLogin::messageId, LCLogin_ERR_ACCOUNT_PASSWORD);
  Tap("LoginWindow", "neginButton");
  Tap("WarningWindow", "OKButton1");  // a refusal in a dialog leaves it as it was typed
  server.Refuse(GameMessage_CLLogin::messageId, LCLogin_ERR_ACCOUNTORPASSWORDERR);
  Tap("LoginWindow", "neginButton");
  Advance(1);
  ASSERT_THAT(server.Received<GameMessage_CLLogin>(), SizeIs(2));
  EXPECT_EQ(server.Received<GameMessage_CLLogin>()[1].password, "open-sesame");
  EXPECT_EQ(Find("LoginWindow", "PassWordInput").Text(), "");
  EXPECT_THAT(log.lines, testing::Each(testing::Not(testing::HasSubstr("open-sesame"))));

  world.StopClient();
  Start();
  ASSERT_TRUE(Showing("LoginWindow"));
  EXPECT_EQ(Find("LoginWindow", "NameInput").Text(), "mei");
}

TEST_F(SigningIn, StartingNeedsTheAgreementAndAnOpenServer) {
  GoToServers("veteran");
  Tap("LoginWindow", "btnAgreement");
  Tap("AgreementWindow", "btnAgree");
  EXPECT_EQ(Find("AgreementWindow", "title").Text(), Text("TITLE_PRIVACY"));
  Tap("AgreementWindow", "btnDisagree");
  Tap("LoginWindow", "beginButton");
  EXPECT_EQ(Warning(), Text("LOGIN_DISAGREE_PRIVACY"));

  Tap("LoginWindow", "selectButton");
  Tap("LoginWindow", "btnDistrict");
  Tap("ServerChooseWindow", "BtnAll");
  Tap("ServerChooseWindow", "listServerChoose/4");
  Tap("LoginWindow", "beginButton");
  EXPECT_EQ(Warning(), Text("SERVER_OFFLINE"));
  EXPECT_THAT(server.Received<GameMessage_CGLogin>(), IsEmpty());

  Sdk().loginInfo.accessLevel = 1;
  Tap("LoginWindow", "beginButton");
  EXPECT_TRUE(Reach(ModType::MainCity));
}

TEST_F(SigningIn, AGameServerThatCannotBeReachedFreesTheStartButton) {
  GoToServers("veteran");
  server.Stop();
  Tap("LoginWindow", "beginButton");
  Advance(1);
  EXPECT_THAT(Warning(), testing::StartsWith(Text("LOGIN_FAIL_OTHER") + "("));
  server.Start();
  Tap("LoginWindow", "beginButton");
  Advance(1);
  EXPECT_THAT(server.Received<GameMessage_CGLogin>(), SizeIs(1));
}

TEST_F(SigningIn, ARefusalByTheGameServerLeadsBackToTheListUnlessThePlayerIsIn) {
  GoToServers("veteran");
  server.Refuse(GameMessage_CGLogin::messageId, GCLogin_ERR_SERVERBUSY);
  Tap("LoginWindow", "beginButton");
  ASSERT_TRUE(Showing("WarningWindow"));
  EXPECT_FALSE(NetworkSystem::Instance().IsConnected());  // the next account signs in elsewhere
  Tap("WarningWindow", "OKButton1");
  Tap("LoginWindow", "beginButton");
  ASSERT_TRUE(Reach(ModType::MainCity));

  server.Push(GameMessage_GCLoginRET{.result = GCLogin_ERR_SERVERBUSY});
  ASSERT_TRUE(Showing("WarningWindow"));
  EXPECT_TRUE(LoginManager::InGame());
  EXPECT_TRUE(NetworkSystem::Instance().IsConnected());
}

TEST_F(SigningIn, AWelcomeThatCannotBeReadCountsAsNone) {
  GoToServers("veteran");
  server.Inject(GameMessage_CGLogin::messageId, practice::Fault::Silence);
  Tap("LoginWindow", "beginButton");
  Advance(1);
  server.Push(GameMessage_GCLoginRET::messageId, "\x12\x7Fshort");
  Advance(ConstantDataTool::GetFloatVal("login_timeout") + 1);
  EXPECT_EQ(Find("WarningWindow", "Des").Text(), Text("LOGINERROR_RESTART"));
}

TEST_F(SigningIn, TheQueueCountsDownAndCanBeLeftAndJoinedAgain) {
  GoToServers("queue");
  Tap("LoginWindow", "beginButton");
  ASSERT_TRUE(Showing("LineWindow"));
  Input::Instance().Press(Key::Escape);
  Frame();
  EXPECT_FALSE(NetworkSystem::Instance().IsConnected());

  Tap("LoginWindow", "beginButton");
  Advance(1);
  const std::string placeAtFirst = Find("LineWindow", "textLineNum").Text();
  Advance(10);
  EXPECT_NE(Find("LineWindow", "textLineNum").Text(), placeAtFirst);
  EXPECT_THAT(server.Received<GameMessage_CGLogin>(), SizeIs(2));

  ASSERT_TRUE(Showing("CreateWindow"));
  EXPECT_TRUE(server.Received<GameMessage_CGLogin>().at(2).forceenter);
  EXPECT_FALSE(Stage::Instance().FindWindow("LineWindow"));
}

TEST_F(SigningIn, APrivilegedAccountDoesNotQueue) {
  server.AccountOf("queue").accessLevel = 1;
  GoToServers("queue");
  Tap("LoginWindow", "beginButton");
  Advance(1);
  EXPECT_TRUE(Stage::Instance().FindWindow("CreateWindow"));
}

TEST_F(SigningIn, ARefusedNameIsExplainedAndAnotherCanBeTried) {
  GoToServers("newcomer");
  Tap("LoginWindow", "beginButton");
  struct Case {
    std::string name, warning, left;
  };
  for (const Case& refused :
       {Case{"", Text("COMMENT_INPUT_EMPERTY"), ""}, Case{"7up", Text("LOGIN_NAME_ILLEGAL"), ""},
        Case{"我是笨蛋", Text("COMMENT_SENSITIVE_CONTENT"), "我是笨蛋"},
        Case{"云中客", Table<ServerErrorDataSet>().GetServerErrorData(practice::nameTaken)->ChineseSimplified, ""}}) {
    Type("CreateWindow", "textEnter", refused.name);
    Tap("CreateWindow", "btnOk");
    Advance(0.5);
    EXPECT_EQ(Warning(), refused.warning);
    EXPECT_EQ(Find("CreateWindow", "textEnter").Text(), refused.left);
  }
  EXPECT_THAT(server.Received<GameMessage_CGCreateSummoner>(), SizeIs(1));

  Tap("CreateWindow", "btnRandom");
  const std::string drawn = Find("CreateWindow", "textEnter").Text();
  Tap("CreateWindow", "btnOk");
  ASSERT_TRUE(Reach(ModType::MainCity));
  EXPECT_EQ(Mirror<ServerPlayerData>().name(), drawn);
}

TEST_F(SigningIn, AServersNoticeBecomesAMarquee) {
  GoToServers("veteran");
  std::vector<std::string> marquees;
  const Subscription listening = RegisterEvent(MessageDefine::ShowNewMarquee, [&](const MarqueeArgs& marquee) {
    marquees.push_back(Format("{0}: {1} in {2} min", marquee.content, marquee.repeatCount, marquee.minutes));
  });
  SendRoomLocal(GameMessage_GCNotificationRET{.content = "once", .duration = 5, .repeatTimes = 3, .single = 1});
  SendRoomLocal(GameMessage_GCNotificationRET{.content = "again", .duration = 5, .repeatTimes = 3});
  SendRoomLocal(GameMessage_GCNotificationRET{.result = 1, .content = "void"});
  Frame();
  EXPECT_THAT(marquees, ElementsAre("once: 1 in 0 min", "again: 3 in 5 min"));
}

TEST_F(SigningIn, ARandomNameHasTwoPartsAndNoMaskedWord) {
  GoToServers("newcomer");
  const auto drawFrom = [](std::string_view rows) {
    const LoadedTable<RandomNameDataSet> names(Format(R"({{"RandomNameList": [{0}]}})", rows));
    return RandomRoleName();
  };
  EXPECT_EQ(drawFrom(R"({"firstname": "林", "lastname": "风"})"), "林风");
  EXPECT_EQ(drawFrom(R"({"firstname": "林"})"), std::nullopt);
  EXPECT_EQ(drawFrom(R"({"firstname": "林", "lastname": "笨蛋"})"), std::nullopt);
  EXPECT_EQ(drawFrom(""), std::nullopt);
}

}  // namespace
}  // namespace vextor
