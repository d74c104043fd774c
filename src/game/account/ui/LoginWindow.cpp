#include "game/account/ui/LoginWindow.h"

#include "engine/LogSystem.h"
#include "engine/scene/Figure.h"
#include "framework/GameEngine.h"
#include "framework/network/NetworkSystem.h"
#include "framework/resources/AssetPath.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/account/LoginManager.h"
#include "game/account/ui/AgreementWindow.h"
#include "game/account/ui/ServerChooseWindow.h"
#include "game/sdk/Publisher.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {
namespace {

constexpr double secondsBetweenAttempts = 5;

/// The pages of the controllers "login" and "announcement".
enum Visibility { shown, hidden };

}  // namespace

void LoginWindow::OnInit() {
  Content("LoginWindow", "LoginWindow", "LoginWindow");
  isProtectWindow = true;
  ui.Page("announcement", hidden).Page("channel", "other");
  ui["selectButton"].Toggles().Select(true);
  if (Publisher::Current().OwnChannel()) {
    ui["btnAgreement/n4"].Text(LocalizedDataTool::GetString("DISAGREEMENT_AND_PRIVACY"));
  }
  ui["NameInput"].Input().Text(GameEngine::Instance().clientData.lastUser.value_or(""));
  ui["PassWordInput"].Input().Secret();
  for (const char* input : {"NameInput", "PassWordInput"}) {
    ui[input].On(NodeEvent::Submit, [this] { ui["beginButton"].Focus(); });
  }

  if (const Node holder = ui.Find("figure")) {
    const auto figure = std::make_shared<Figure>(AssetPath::UISpine("login"));
    figure->Play("a");
    holder.Host(figure);
  }
  ui["effect"].Effect("denglutexiao");
  for (const char* button : {"neginButton", "beginButton"})
    ui[button]["beginEffect"].Effect("ui_zhujiemian_kaishiyouxi");

  BindButtons();
  ListenToLogin();
}

void LoginWindow::BindButtons() {
  ui["btnNullbutton"].Click([this] { Continue(); });
  ui["neginButton"].Click([this] { DevelopmentLogin(); });
  ui["beginButton"].Click([this] { OnClickStartGame(); });
  ui["BtnAnnouncement"].Click([this] { OpenAnnouncement(); });
  ui["BtnUser"].Click([this] {
    if (LoginManager::GetState() >= LoginState::EnterLoginServerSuccess) return Sdk().SwitchAccount();
    Continue();
  });
  for (const auto& [button, account] : {std::pair("QQLoginBtn", YybAccount::QQ), {"WXLoginBtn", YybAccount::WeChat}}) {
    ui[button].Click([this, account = account] {
      if (!BeginAttempt()) return;
      Sdk().LoginWith(account);
      ui.Page("channel", "other");
    });
  }
  ui["btnAgreement"].Click([checkBox = ui["selectButton"]] {
    const auto answered = [checkBox](bool agreed) { checkBox.Select(agreed); };
    Windows().OpenEnforceWindow(EnforceWindowPage::AgreementWindow, AgreementWindowArgs{answered});
  });
  ui["btnDistrict"].Click([this] {
    const auto chosen = life.Guard([this](const serverinfo& server) { SetDefaultServer(&server); });
    Windows().OpenEnforceWindow(EnforceWindowPage::ServerChooseWindow, ServerChooseWindowArgs{serverList_, chosen});
  });
}

void LoginWindow::ListenToLogin() {
  Listen(MessageDefine::OnGetAnnouncement, &LoginWindow::OnGetAnnouncement);
  Listen(MessageDefine::OnGetServerList, &LoginWindow::OnGetServerList);
  Listen(MessageDefine::OnLoginFail, &LoginWindow::OnLoginFail);
  Listen(MessageDefine::OnSdkLoginFail, &LoginWindow::OfferLogin);
  Listen(MessageDefine::OnSdkLoginSuccess, [this] {
    if (!choosedServer_ || LoginManager::GetState() >= LoginState::StartConnectGateServer) return;
    // The list, and the ticket for it, were the former account's.
    Windows().CloseEnforceWindow(EnforceWindowPage::ServerChooseWindow);
    SetDefaultServer(nullptr);
    AwaitServerList();
  });
  Listen(MessageDefine::OnGameServerLoginFail, [this] { startGameClicked_ = false; });
  Listen(MessageDefine::OnLoginServerLoginAck, &LoginWindow::AwaitServerList);
  Listen(MessageDefine::OnLoginServerLoginFail, [this] {
    ui["PassWordInput"].Text("");
    OfferLogin();
  });
  Listen(MessageDefine::WarningConfirm, [this](const WarningWindowArg& dialog) {
    OfferLogin();
    if (dialog.confirmFunc == "onConfirm") Windows().OpenWindow(WindowPage::MainCityWindow);
  });
  Listen(MessageDefine::OnConnect, [this] {
    if (const Action ask = std::exchange(question_, nullptr)) ask();
  });
}

void LoginWindow::OnShown() {
  ChangeWindowState(EWndState::Notice);
  AskForAnnouncement();
}

void LoginWindow::AskLoginServer(Action ask) {
  if (NetworkSystem::Instance().IsConnected()) return ask();
  question_ = std::move(ask);
  InvokeEvent(MessageDefine::StartTurningWait);
  NetworkSystem::Instance().ConnectToLoginServer();
}

void LoginWindow::AskForAnnouncement() {
  if (!BeginAttempt()) return;
  AskLoginServer([] { Send(GameMessage_CLAnnouncement{.channelid = std::to_string(Sdk().GetChannelID())}); });
}

bool LoginWindow::Announced() {
  if (GameEngine::Instance().gameAnnounced) return true;
  SDKUtil::Log("not gameAnnounced");
  AskForAnnouncement();
  return false;
}

void LoginWindow::ChangeWindowState(EWndState state) {
  ui.Page("loginstate", static_cast<int>(state));
  ui.Page("login", state == EWndState::SDKLogin && Sdk().IsDevelopment() ? shown : hidden);
  if (state != EWndState::YYB) ui["btnNullbutton"].Enable(state == EWndState::Notice);
}

void LoginWindow::OnGetAnnouncement(const EventArgs& args) {
  const bool first = !std::exchange(GameEngine::Instance().gameAnnounced, true);
  attempt_.Stop();
  SetFirstState();
  if (!args.As<AnnouncementDataAgs>()) return;
  announcement_ = args;
  ui.Page("announcement", shown);
  if (first) OpenAnnouncement();
}

void LoginWindow::SetFirstState() {
  SDKUtil& sdk = Sdk();
  const bool store = sdk.IsYYB();
  const bool signsInByItself = store ? sdk.IsSDKLogin() : std::exchange(sdk.isAutoLogin, false);
  if (!signsInByItself) return OfferLogin();
  ChangeWindowState(store ? EWndState::YYB : EWndState::SDKLogin);
  BeginAttempt();
  sdk.CheckLogin();
}

void LoginWindow::OpenAnnouncement() {
  if (announcement_) Windows().OpenEnforceWindow(EnforceWindowPage::AnnouncementWindow, announcement_);
}

bool LoginWindow::BeginAttempt() {
  if (attempt_.Running()) {
    LogSystem::Debug("LOGIN_ERR_FREQUENTLY");
    return false;
  }
  attempt_.Restart(whileOpen, Attempt());
  return true;
}

Routine LoginWindow::Attempt() {
  co_await Seconds(secondsBetweenAttempts, TimeBase::Real);
  co_await Until([] { return !Windows().IsEnforceWindowOpen(EnforceWindowPage::TurningWaitWindow); });
  OfferLogin();
}

void LoginWindow::AwaitServerList() {
  ChangeWindowState(EWndState::SDKLogin);
  attempt_.Stop();
  BeginAttempt();
}

void LoginWindow::Continue() {
  if (!Announced() || !BeginAttempt()) return;
  Sdk().Login();
  if (!Sdk().IsDevelopment()) return;
  ChangeWindowState(EWndState::SDKLogin);
  LoginManager::SetState(LoginState::ConnectLoginServerSuccess);
}

void LoginWindow::DevelopmentLogin() {
  if (!Announced()) return;
  const std::string name = ui["NameInput"].Text();
  if (name.empty()) return Windows().ShowPopWarningByIndex("ACCOUNT_EMPTY");

  GameEngine::Instance().clientData.UpdateLastUser(name);
  Sdk().loginInfo.credentials.uid = name;
  AskLoginServer([name, password = ui["PassWordInput"].Text()] {
    LoginManager::SetState(LoginState::StartEnterLoginServer);
    Send(GameMessage_CLLogin{.mode = LOGIN_PWD,
                             .uid = name,
                             .channelid = std::to_string(Sdk().GetChannelID()),
                             .password = password,
                             .app_id = "0"});
  });
}

void LoginWindow::OnLoginFail(const EventArgs& args) {
  const auto* failure = args.As<ConnectFailArgs>();
  Windows().ShowPopWarning(LocalizedDataTool::GetString("LOGIN_FAIL_OTHER") +
                           (failure ? Format("({0})", failure->errCode) : ""));
  startGameClicked_ = false;
  question_ = nullptr;
  OfferLogin();
}

void LoginWindow::OfferLogin() {
  attempt_.Stop();
  if (choosedServer_) return ChangeWindowState(EWndState::ServerList);
  if (GameEngine::Instance().gameAnnounced && Sdk().IsYYB()) {
    ChangeWindowState(EWndState::YYB);
    ui.Page("channel", "yyb");
  } else if (!Sdk().IsDevelopment()) {
    ChangeWindowState(EWndState::Notice);
  }
}

void LoginWindow::OnGetServerList(const ServerListDataAgs& list) {
  if (LoginManager::IsState(LoginState::StartEnterLoginServer)) return;  // another account is about to get its own
  NetworkSystem::Instance().Disconnect();
  serverList_ = list;
  startGameClicked_ = false;
  attempt_.Stop();
  ChangeWindowState(EWndState::ServerList);
  SetDefaultServer(serverList_.Default());
}

void LoginWindow::SetDefaultServer(const serverinfo* server) {
  choosedServer_ = server ? std::optional(*server) : std::nullopt;
  ui["btnDistrict/district"].Text(server ? *server->name : "");
  if (server) ui["btnDistrict"].Page("Circumstance", server->status);
}

void LoginWindow::OnClickStartGame() {
  if (startGameClicked_ || !choosedServer_) return;
  if (!ui["selectButton"].Selected()) {
    return Windows().ShowPopWarningByIndex(Publisher::Current().OwnChannel() ? "LOGIN_DISAGREE_PRIVACY"
                                                                             : "LOGIN_DISAGREE");
  }
  LoginInfo& account = Sdk().loginInfo;
  const serverinfo& server = account.choosedServer = *choosedServer_;
  if (server.status == SERVERSTATUS_OFFLINE && account.accessLevel <= 0) {
    return Windows().ShowPopWarningByIndex("SERVER_OFFLINE");
  }
  startGameClicked_ = true;
  InvokeEvent(MessageDefine::StartTurningWait);
  LoginManager::SetState(LoginState::StartConnectGateServer);
  NetworkSystem::Instance().Connect(server.url, {server.ip, server.port});
}

}  // namespace vextor
