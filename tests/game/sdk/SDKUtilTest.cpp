#include <boost/json/parse.hpp>

#include "framework/network/NetworkSystem.h"
#include "game/account/AccountMessages.h"
#include "game/account/LoginManager.h"
#include "game/player/ServerDataManager.h"
#include "game/sdk/Publisher.h"
#include "game/sdk/SDKUtil.h"
#include "tests/support/GameTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::SizeIs;

TEST(Publisher, FollowsFromSettingsAndPlatform) {
  using enum PlatformKind;
  using Choices = std::tuple<std::string_view, std::string_view, bool>;
  const std::pair<Publisher, Choices> cases[] = {
      {{std::nullopt, Android}, {"EditorSDK", "", true}},
      {{SdkType::Tamsite, Desktop}, {"EditorSDK", "vextor-android-cn", false}},
      {{SdkType::Tamsite, Ios}, {"IOSSDK", "vextor-android-cn", true}},
      {{SdkType::Dostra, Android}, {"AndroidDostraSDK", "vextor-android-kr", false}},
      {{SdkType::VarnelMyCard, Android}, {"AndroidVARNELMYCARDSDK", "vextor-android-tw", false}},
      {{SdkType::VarnelMyCard, Ios}, {"", "vextor-android-cn", false}},
      {{SdkType{17}, Android}, {"", "vextor-android-cn", false}},
  };
  for (const auto& [publisher, expected] : cases) {
    EXPECT_EQ(Choices(publisher.Bridge(), publisher.CrashReportAppId(), publisher.UseShareService()), expected);
  }
}

/// A publisher's service that writes down what it is asked, and answers when the test says so.
class NotingBridge : public SDKUtil {
 public:
  using SDKUtil::LoginCB, SDKUtil::LoginFailCB, SDKUtil::PayCB;

  int GetChannelID() const override { return 77; }
  bool IsSDKLogin() const override { return false; }
  void Login() override { calls.push_back("Login"); }
  void Logout() override {}
  void SwitchAccount() override {}
  void SetRoleInfo(const RoleInfo& role) override {
    calls.push_back(Format("{0} on {1}", role.rolename, role.serverid));
  }
  void CreateRole(int64_t, std::string_view) override { calls.push_back("CreateRole"); }
  void NotifyZone(int64_t, std::string_view) override { calls.push_back("NotifyZone"); }
  void OnAppStop() override { calls.push_back("OnAppStop"); }
  void OnAppResume() override { calls.push_back("OnAppResume"); }

  std::vector<std::string> calls;
};

class WithAPublisher : public GameTest {
 protected:
  WithAPublisher() {
    world.client.bridges["EditorSDK"] = Make<NotingBridge>;
    Start();
    Tap("AnnouncementWindow", "btnClose");
  }

  static NotingBridge& Bridge() { return static_cast<NotingBridge&>(Sdk()); }
};

TEST_F(WithAPublisher, ItsServiceSignsInAndHearsOfTheRole) {
  GameEngine::Instance().config.Debug = true;
  Tap("LoginWindow", "btnNullbutton");
  Tap("LoginWindow", "btnNullbutton");  // too soon
  Bridge().LoginFailCB(1, "cancelled");
  Frame();
  Tap("LoginWindow", "btnNullbutton");
  EXPECT_THAT(std::exchange(Bridge().calls, {}), ElementsAre("Login", "Login"));

  // Meanwhile the login server has gone, and the first attempt to reach it fails.
  const SDKLoginArgs account{.loginType = LOGIN_TMSRGAME, .uid = "u1", .token = "secret-token", .channel = "77"};
  server.Stop();
  Advance(1);
  Bridge().LoginCB(account);
  Advance(1);
  server.Start();
  Bridge().LoginCB(account);
  Advance(1);
  practice::Visitor("unused", "新角色").GoToCity().value();

  const auto logins = server.Received<GameMessage_CLLogin>();
  ASSERT_THAT(logins, SizeIs(1));
  EXPECT_EQ(logins[0].mode, LOGIN_TMSRGAME);
  EXPECT_EQ(logins[0].token, "secret-token");
  EXPECT_FALSE(logins[0].password.Has());
  EXPECT_EQ(boost::json::parse(*server.Received<GameMessage_CGLogin>().at(0).device_info).at("channel"), "77");
  EXPECT_THAT(Bridge().calls, ElementsAre("新角色 on 6", "CreateRole", "新角色 on 6", "NotifyZone"));
  EXPECT_THAT(log.lines, testing::Each(testing::Not(testing::HasSubstr("secret-token"))));

  Bridge().LoginCB(account);
  Advance(1);
  EXPECT_TRUE(LoginManager::InGame());
  Bridge().LoginCB({.uid = "somebody else"});
  EXPECT_TRUE(Reach(ModType::Login));
}

TEST_F(WithAPublisher, ItHearsOfTheApplicationsGoingAndComingInPairs) {
  for (const bool focused : {true, false, false}) Device::Instance().focusChanged.Emit(focused);
  EXPECT_TRUE(Sdk().CantOpenGameExit());
  for (const bool paused : {true, false}) Device::Instance().pauseChanged.Emit(paused);
  for (const bool focused : {true, true, false, true}) Device::Instance().focusChanged.Emit(focused);
  EXPECT_FALSE(Sdk().CantOpenGameExit());
  EXPECT_THAT(Bridge().calls, ElementsAre("OnAppStop", "OnAppResume", "OnAppStop", "OnAppResume"));
}

TEST_F(WithAPublisher, APaymentThatEndsBeforeAnybodyListensIsKept) {
  GameEngine::Instance().Restart();  // the mirror listens from the end of the resource update on
  ASSERT_TRUE(AdvanceUntil([] { return !ServerDataManager::Find(); }));
  Bridge().PayCB(SDKPaySuccess{.cpOrderId = "early"});
  std::vector<std::string> orders;
  const Subscription listening = Sdk().OnPayOutcome(
      [&](const PayOutcome& outcome) { orders.push_back(std::get<SDKPaySuccess>(outcome).cpOrderId); });
  Bridge().PayCB(SDKPaySuccess{.cpOrderId = "in time"});
  EXPECT_THAT(orders, ElementsAre("early", "in time"));
}

}  // namespace
}  // namespace vextor
