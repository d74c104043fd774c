// What each publisher's service is told, value for value, and what the client makes of its answers.
#include "engine/Json.h"
#include "framework/tables/ConstantTables.h"
#include "framework/tables/LoadedTable.h"
#include "game/account/LoginManager.h"
#include "game/pay/ServerPayData.h"
#include "game/sdk/LocalNotificationManager.h"
#include "game/sdk/Publisher.h"
#include "game/sdk/ui/ShareManager.h"
#include "game/tutorial/GuideManager.h"
#include "practice/PracticePhone.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using practice::PracticePhone;
using testing::ElementsAre;
using testing::HasSubstr;

class OnAPhone : public GameTest {
 protected:
  void Start(SdkType sdk, PlatformKind platform) {
    SystemConfig settings = *world.Settings();
    settings.useSdk = settings.Debug = true;
    settings.sdktype = sdk;
    Device::Facts().platform = platform;
    engine.emplace(world.client, settings);
  }

  /// Without the way through the login page.
  void StartInGame(SdkType sdk, PlatformKind platform) {
    world.client.Mode(ModType::ResourceUpdate, Make<IMod>);
    Start(sdk, platform);
    engine->InitOther();
    Mirror<ServerPlayerData>().InitDataFromServer({.guid = 9, .level = 4, .charname = "Yun"});
    Sdk().loginInfo.credentials.uid = "70001";
    Sdk().loginInfo.serverID = 6;
    Frame();
  }

  /// Since the last asking, between spaces.
  std::string Calls() {
    Advance(0.1);
    std::string all;
    for (const auto& call : std::exchange(phone.calls, {})) all += (all.empty() ? "" : " ") + call.Text();
    return ReplaceAll(ReplaceAll(all, "feedfeedfeedfeedfeedfeedfeed000", "key"), "\"", "'");
  }

  static void Say(PracticePhone::Callback callback) {
    NativeServices::Deliver(callback.name, callback.json);
    Advance(0.1);
  }

  PracticePhone& phone = PracticePhone::Instance();
  std::optional<GameEngine> engine;
};

struct BridgeCase {
  SdkType sdk;
  PlatformKind platform;
  std::string className;
  PayPlatform payPlatform;
  std::string start, login, reports, pay, screens, logout;
};

const std::string varnelReports =
    " af_Login() createRole('Yun', '9') af_CompleteRegistration() af_LevelUp(10) af_CompleteTutorial()";
const std::string overseasStates = "appOffline(#1) appOffline() appOnline(#1) appOnline()";

// clang-format off
const BridgeCase bridgeCases[] = {
    {SdkType::Tamsite, PlatformKind::Android, "com.tamsitesdk.android.TamsiteSdkCenter", PAY_PLATFORM_ANDROID,
     "init(true, '1', '1001', '2001', 'key1') initXinge()",
     "login() isRealNameAuth() InitDataSdk('70001', '1', '1001', '2001', 'key1')",
     "notifyZone('2001', 'Tamsuri区', '9', 'Yun') createRole('Yun', '9')",
     "pay(70001L, 'guest70001', 'Yun', '2001', 600, 60, '77', 'name', 'des', 'ext', '', 'sign')",
     "exit()", "logout() StopDataSdk()"},
    {SdkType::Halvorn, PlatformKind::Android, "com.tamsitesdk.android.CPSGameSdkCenter", PAY_PLATFORM_TAMS_CPS,
     "init(true, '2', '1002', '2002', 'key2') initXinge()",
     "login() InitDataSdk('70001', '2', '1002', '2002', 'key2')",
     "notifyZone('2001', 'Tamsuri区', '9', 'Yun') createRole('Yun', '9')",
     "pay(70001L, 'guest70001', 'Yun', '2002', 600, 60, '77', 'name', 'des', 'ext', '', 'sign')",
     "exit()", "logout() StopDataSdk()"},
    {SdkType::Veruriv, PlatformKind::Android, "com.verurivsdk.android.VerurivSdkCenter", PAY_PLATFORM_ANDROID_UNICON,
     "",
     "login() GetChannelID() InitDataSdk('70001', '3', '1003', '3003', '')",
     "setRoleInfo(9L, 'Yun', 4, 'vip', '2003', 'Tamsuri区', '0', '', '0') chooseServer() createRole() levelUp('5') levelUp('5')",
     "pay(600, 1, '77', 'name', 'name', 'ext')",
     "exit()", "logout() StopDataSdk()"},
    {SdkType::Varnel, PlatformKind::Android, "com.varnel.fenmargp.VarnelSdkCenter", PAY_PLATFORM_VARNEL_ANDROID,
     "init(true, '4', '1004', '2004', 'key4', 1)",
     "login() getInstance() new() setMerchant_id('4') setApp_id('1004') setServer_id('2004') setUid('70001') dCInit(#1, #3)",
     "notifyZone('2004', 'Varnel区', '9', 'Yun')" + varnelReports,
     "pay('70001', 'guest70001', 'Yun', '2004', 600, 1, '77', 'name', 'des', 'ext')",
     overseasStates, "logout()"},
    {SdkType::VarnelMyCard, PlatformKind::Android, "com.varnel.fenmarmc.VarnelSdkCenter", PAY_PLATFORM_VARNEL_MYCARD,
     "init(true, '5', '1005', '2005', 'key5', 1)",
     "login() getInstance() new() setMerchant_id('5') setApp_id('1005') setServer_id('2005') setUid('70001') dCInit(#1, #3)",
     "notifyZone('2005', 'Varnel区', '9', 'Yun')" + varnelReports,
     "pay('70001', 'guest70001', 'Yun', '2005', 600, 1, '77', 'name', 'des', 'ext', 'TWD')",
     overseasStates, "logout()"},
    {SdkType::Dostra, PlatformKind::Android, "kr.nvq.and.fenvok.MorviaSdkCenter", PAY_PLATFORM_KR_ANDROID,
     "init(true, '', '100006', '', 'key6')",
     "login()",
     "notifyZone('6', '', '9', 'Yun') createRole('Yun', '9') getSecondSR() get300dia()",
     "pay('70001', 'store.1', 4, '6', '', '', '', '', '', 'ext')",
     "userCenter('6', 'Yun', '1.0') bugReport('6', 'Yun', '1.0') appOffline() appOnline()", "logout()"},
    {SdkType::Tamsite, PlatformKind::Ios, "IOSImpl", PAY_PLATFORM_IOS,
     "SetListener('GameEngine') InitDataSDK('1007', '7', 'key7')",
     "Login() SetCurrentUser('70001', '2007')",
     "NotifyZone('2007', 'Tamsuri区', '9', 'Yun') CreateRole('9', 'Yun')",
     "Pay(order)",
     "AppBackGround() AppBecameActive()", "Logout() StopDataSdk()"},
    {SdkType::Varnel, PlatformKind::Ios, "IOSImpl", PAY_PLATFORM_VARNEL_IOS,
     "SetListener('GameEngine') InitDataSDK('1008', '8', 'key8')",
     "Login() SetCurrentUser('70001', '2008')",
     "NotifyZone('2008', 'Varnel区', '9', 'Yun') AppsTrackEvent('af_login', '', 0) CreateRole('9', 'Yun') "
     "AppsTrackEvent('af_complete_registration', '', 0) AppsTrackEvent('af_level_achieved', '', 10) "
     "AppsTrackEvent('af_tutorial_completion', '', 0)",
     "Pay(order)",
     "AppBackGround() AppBecameActive()", "Logout()"},
    {SdkType::Dostra, PlatformKind::Ios, "IOSImpl", PAY_PLATFORM_KR_IOS,
     "SetListener('GameEngine')",
     "Login() SetCurrentUser('70001', '6')",
     "NotifyZone('6', '', '9', 'Yun') CreateRole('9', 'Yun') GetSecondSR() Accrualrecharge(300) Accrualrecharge(50)",
     "Pay(order, '6', 4)",
     "UserCenter('6', 'Yun', '1.0') CustomCenter('6', 'Yun', '1.0') AppBackGround() AppBecameActive()", "Logout()"},
};
// clang-format on

std::string AnOrder() {
  return ToJson(OrderInfo{.identifier = "store.1",
                          .cpOrderId = "77",
                          .goodsPrice = "599.99994",
                          .goodsName = "name",
                          .goodsNum = "1",
                          .goodsMoney = "60",
                          .goodsDes = "des",
                          .extension = "ext",
                          .accessKey = PracticePhone::token,
                          .ordersign = "sign"});
}

class EveryBridge : public OnAPhone, public testing::WithParamInterface<int> {
 protected:
  const BridgeCase& expected = bridgeCases[GetParam()];
};

TEST_P(EveryBridge, TellsItsServiceExactlyThis) {
  StartInGame(expected.sdk, expected.platform);
  const LoadedTable<GuideDataSet> lastLesson{R"({"guideList": [{"id": 1, "contentList": [1]}],
      "guideContentList": [{"id": 1, "contentType": "SDK_COMPLETE_TUR"}]})"};
  SDKUtil& sdk = Sdk();
  EXPECT_EQ(sdk.GetPayPlatformId(), expected.payPlatform);
  EXPECT_EQ(ReplaceAll(Calls(), " GetChannelID()", ""), expected.start);

  sdk.Login();
  EXPECT_TRUE(phone.calls.at(0).target == NativeTarget(expected.className));
  EXPECT_EQ(Calls(), expected.login);

  sdk.ReportRole(Mirror<ServerPlayerData>().playerData);
  sdk.NotifyZone(9, "Yun");
  sdk.CreateRole(9, "Yun");
  for (const int level : {10, 11}) sdk.RoleLevelUp(level, 5);
  GuideManager::Instance().ForceStartGuide(1);
  sdk.GetSecondSR();
  for (const int charge : {300, 50}) sdk.Accrualrecharge(charge);
  EXPECT_EQ(Calls(), expected.reports);

  std::vector<size_t> outcomes;
  const Subscription paid = sdk.OnPayOutcome([&](const PayOutcome& outcome) { outcomes.push_back(outcome.index()); });
  sdk.Pay(AnOrder());
  EXPECT_EQ(ReplaceAll(Calls(), ReplaceAll(ToJson(AnOrder()), "\"", "'"), "order"), expected.pay);
  phone.Next(expected.platform == PlatformKind::Ios ? "Pay" : "pay", std::nullopt);
  sdk.Pay(AnOrder());
  Calls();
  EXPECT_THAT(outcomes, ElementsAre(PayOutcome(SDKPaySuccess{}).index(), PayOutcome(SDKPayFail{}).index()));

  sdk.UserCenter("Yun", "1.0");
  sdk.CustomerServiceCenter("Yun", "1.0");
  for (const bool focused : {false, true}) Device::Instance().focusChanged.Emit(focused);
  sdk.ExitGame();
  EXPECT_EQ(Calls(), expected.screens);
  EXPECT_TRUE(sdk.RealNameAuth());
  Calls();

  sdk.SwitchAccount();
  EXPECT_EQ(Calls(), expected.logout) << "the restart sets nothing up again";
  EXPECT_EQ(Sdk().loginInfo.credentials.uid, "");
}

TEST_P(EveryBridge, LogsNeitherTokenNorKey) {
  Start(expected.sdk, expected.platform);
  practice::Visitor().GoToCity().value();
  Sdk().Pay(AnOrder());
  Advance(0.1);
  EXPECT_EQ(server.Received<GameMessage_CLLogin>().at(0).token, PracticePhone::token);
  EXPECT_THAT(log.lines, testing::Contains(HasSubstr("LoginSuccessCB")));
  EXPECT_THAT(log.lines,
              testing::Each(testing::Not(testing::AnyOf(HasSubstr(PracticePhone::token), HasSubstr("feedfeed")))));
}

INSTANTIATE_TEST_SUITE_P(, EveryBridge, testing::Range(0, static_cast<int>(std::size(bridgeCases))));

TEST_F(OnAPhone, BrokenAnswersEndThePaymentAndSignNobodyIn) {
  StartInGame(SdkType::Tamsite, PlatformKind::Android);
  int logins = 0, failedLogins = 0, failedPayments = 0;
  const Subscription listening[] = {
      RegisterEvent(MessageDefine::OnSdkLoginSuccess, [&] { ++logins; }),
      RegisterEvent(MessageDefine::OnSdkLoginFail, [&] { ++failedLogins; }),
      Sdk().OnPayOutcome([&](const PayOutcome& end) { failedPayments += std::holds_alternative<SDKPayFail>(end); })};
  const std::string name = PracticePhone::Envelope("", 0).name;
  Calls();

  for (const char* broken : {"", "[1]", R"({"callbackType": "Login", "data": "{\"uid\": 5}"})"}) Say({name, broken});
  Say(PracticePhone::Envelope("Login", 200, R"({"uid": 5})"));
  EXPECT_EQ(failedLogins, 0);
  Say(PracticePhone::Envelope("Login", 10010, R"({"uid": null})"));
  EXPECT_EQ(failedLogins, 1);
  EXPECT_EQ(logins, 0);

  Say({name, R"({"callbackType": "Pay"})"});
  Sdk().Pay(R"({"goodsPrice": "1e30", "goodsNum": "1", "goodsMoney": "1"})");
  Sdk().loginInfo.credentials.uid = "guest";
  Sdk().Pay(AnOrder());
  EXPECT_EQ(failedPayments, 3);
  EXPECT_EQ(Calls(), "");

  EXPECT_FALSE(Sdk().RealNameAuth());
  Say(PracticePhone::Envelope("Exit", 200));
  EXPECT_FALSE(Loop::Instance().Quitting());
  Say(PracticePhone::Envelope("NotPayExit", 200));
  EXPECT_TRUE(Loop::Instance().Quitting());
}

TEST_F(OnAPhone, AnIPhoneTellsItsFailuresByNameAndNoneOfThemIsLogged) {
  StartInGame(SdkType::Tamsite, PlatformKind::Ios);
  std::vector<std::string> ends;
  const Subscription listening[] = {RegisterEvent(MessageDefine::OnSdkLoginSuccess, [&] { ends.push_back("in"); }),
                                    RegisterEvent(MessageDefine::OnSdkLoginFail, [&] { ends.push_back("out"); }),
                                    Sdk().OnPayOutcome([&](const PayOutcome& end) {
                                      const auto* failure = std::get_if<SDKPayFail>(&end);
                                      ends.push_back(failure ? "failed " + failure->errorCode + failure->errorMsg
                                                     : std::holds_alternative<SDKPayCancel>(end) ? "cancelled"
                                                                                                 : "paid");
                                    })};
  const std::string answer = R"({"errorCode": 7, "errorMsg": "no", "userToken": "secret"})";
  for (const char* name : {"onInitFailed", "onLoginFailed", "onLoginSuccess", "onSwitchAccountSuccess",
                           "onGetUserInfoSuccess", "onPayCancel", "onPayFailed"})
    Say({name, answer});
  for (const char* name : {"onPayFailed", "onPaySuccess"}) Say({name, "secret, and no JSON"});
  EXPECT_THAT(ends, ElementsAre("out", "out", "out", "cancelled", "failed 7no", "failed ", "paid"));
  EXPECT_THAT(log.lines, testing::Each(testing::Not(HasSubstr("secret"))));

  Say({"onExitGame", ""});
  EXPECT_TRUE(Loop::Instance().Quitting());
}

TEST_F(OnAPhone, TheKoreanServicesWordForAFailedPaymentIsNotForPlayers) {
  StartInGame(SdkType::Dostra, PlatformKind::Ios);
  Say({"onPayFailed", R"({"errorMsg": "payerror"})"});
  EXPECT_EQ(Find("PopWarningWindow", "WarningText").Text(), LocalizedDataTool::GetString("RECHARGE_FAIL"));
}

TEST_F(OnAPhone, AnswersMayComeBeforeTheTablesAndWindowsAreThere) {
  world.client.Mode(ModType::ResourceUpdate, Make<IMod>);
  Start(SdkType::Veruriv, PlatformKind::Android);
  for (const char* type : {"LoginFail", "Pay"}) Say(PracticePhone::Envelope(type, 300));
  engine->InitOther();
  Advance(0.1);
  EXPECT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::PopWarningWindow));
}

TEST_F(OnAPhone, TheStoresChannelKeepsTheChosenLoginScreen) {
  StartInGame(SdkType::Veruriv, PlatformKind::Android);
  for (const auto& [channel, store] : {std::pair{32, false}, {33, true}, {48, true}}) {
    phone.storeChannel = channel;
    EXPECT_EQ(Sdk().IsYYB(), store) << channel;
  }
  Sdk().LoginWith(YybAccount::WeChat);
  EXPECT_THAT(Calls(), HasSubstr("WXlogin()"));
  Sdk().Login();
  EXPECT_THAT(Calls(), HasSubstr("WXlogin()"));
}

TEST_F(OnAPhone, PermissionsAreAskedForAtTheFirstStartOnly) {
  for (const int first : {1, 0}) {
    Start(SdkType::Varnel, PlatformKind::Android);
    EXPECT_THAT(Calls(), HasSubstr(Format("'key4', {0})", first)));
    engine.reset();
  }
}

TEST_F(OnAPhone, RemindersAreDueOnTheDevicesWallClock) {
  using namespace std::chrono;
  StartInGame(SdkType::Tamsite, PlatformKind::Ios);
  const LoadedTable<ConstantDataSet> constants{R"({"constantDatas": [{"name": "manual_overtime", "value": "360"},
      {"name": "push_noon", "value": "9:07"}, {"name": "push_night", "value": "dusk"},
      {"name": "push_3day", "value": "3"}, {"name": "push_7day", "value": "7"}]})"};
  Mirror<ServerPlayerData>().playerData.stamina = Mirror<ServerPlayerData>().maxStamina() - 5;
  const auto remindersAt = [&](DateTime wallClock) {
    TimeDataTool::SetServerTime(sys_days(2024y / 12 / 30).time_since_epoch() / 1s);
    TimeDataTool::SetServerTime(TimeDataTool::GetCurrentTimeAsLong() +
                                (wallClock - TimeDataTool::GetOrignialCurrentTime()) / 1s);
    InvokeEvent(MessageDefine::OnFetchDataEnd);
    std::vector<std::string> due;
    for (const auto& texts : phone.reminders)
      due.push_back(Format("{0} {1} {2}:{3}", texts[1], texts[4], texts[5], texts[6]));
    return due;
  };
  const local_days day(2024y / 12 / 30);
  EXPECT_THAT(remindersAt(day + 9h + 6min + 58s),
              ElementsAre("0 20241230 09:36", "1 20241230 09:07", "3 20250102 09:06", "7 20250106 09:06"));
  EXPECT_EQ(remindersAt(day + 9h + 7min + 2s).at(1), "1 20241231 09:07");
  EXPECT_THAT(log.complaints, testing::Contains(HasSubstr("push_night")));
}

TEST_F(OnAPhone, AnIPhoneHasItsOwnSaverAndAnOlderPictureIsNeverKept) {
  StartInGame(SdkType::Tamsite, PlatformKind::Ios);
  const ShareManager& share = ShareManager::Instance();
  const Picture picture(Bitmap(4, 4));
  Calls();
  EXPECT_TRUE(share.Save(picture));
  EXPECT_TRUE(phone.calls.at(0).target == NativeTarget("IOSImpl"));
  Calls();

  Remove(share.GetDefaultImagePath());
  ASSERT_TRUE(WriteFile(Path(share.GetDefaultImagePath()) / "in the way", ""));
  EXPECT_FALSE(share.Save(picture));
  EXPECT_EQ(Calls(), "");
}

TEST_F(OnAPhone, APictureIsSavedOnlyForThePlayerAndTheAlbum) {
  StartInGame(SdkType::Tamsite, PlatformKind::Android);
  const ShareManager& share = ShareManager::Instance();
  const Path own = Files::Persistent();
  for (const Path& file : {own / "new/folder/x.png", Path(share.GetSaveImagePath())}) {
    share.SaveScreenShot(file);
    EXPECT_TRUE(IsFile(file)) << file;
  }
  for (const Path& file : {own / "../x.png", Path(own.string() + "x.png"), own.parent_path() / "x.png"}) {
    share.SaveScreenShot(file);
    EXPECT_FALSE(IsFile(file)) << file;
    EXPECT_THAT(log.complaints, testing::Contains(HasSubstr("no place for pictures")));
  }
}

}  // namespace
}  // namespace vextor
