#include "game/sdk/SDKUtil.h"

#include <boost/json/object.hpp>
#include <boost/json/serialize.hpp>
#include <boost/json/value.hpp>

#include "engine/LogSystem.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/lua/Override.h"
#include "engine/net/LocalAddresses.h"
#include "engine/ui/Stage.h"
#include "framework/Client.h"
#include "framework/GameEngine.h"
#include "framework/windows/UIManager.h"
#include "game/player/PlayerRecords.h"
#include "game/sdk/PublisherSettings.h"

namespace vextor {

SDKUtil::SDKUtil() {
  Device& device = Device::Instance();
  // A pause always comes with a loss of the focus, so that alone tells of the application's coming and going.
  life_.Keep(device.focusChanged.Connect([this](bool focused) {
    if (std::exchange(focused_, focused) == focused) return;
    if (focused) return OnAppResume();
    OnAppStop();
  }));
  life_.Keep(device.quitting.Connect([this] { OnAppDestroy(); }));
  life_.Keep(Stage::Instance().unusedBackKey.Connect([this] { ExitGame(); }));
}

void SDKUtil::Log(std::string_view content) { LogSystem::Debug("sdktuil {0}", content); }

void SDKUtil::Release() {
  Log("Release");
  loginInfo = {};
}

void SDKUtil::InitShareSDK() { Overridden<&SDKUtil::InitShareSDK>(this); }
void SDKUtil::ShareGame(int platform) { Overridden<&SDKUtil::ShareGame>(this, platform); }
void SDKUtil::OnShareResultHandler(int reqID, int state, int type, const LuaValue& result) {
  Overridden<&SDKUtil::OnShareResultHandler>(this, reqID, state, type, result);
}

std::string SDKUtil::GetServerID() const {
  constexpr int firstTestZone = 991;
  const SystemConfig& config = GameEngine::Instance().config;
  const PublisherSettings settings = PublisherSettings::Load();
  const auto& ips = settings.testLoginIps;
  const auto ip = std::ranges::find(ips, config.LoginIP);
  if (ip != ips.end() && !ip->empty()) return std::to_string(firstTestZone + (ip - ips.begin()));
  return !config.LoginUrl.empty() && config.LoginUrl == settings.liveLoginUrl ? "1" : "";
}

void SDKUtil::ReportRole(const summonerInfo& role) {
  const serverinfo& server = loginInfo.choosedServer;
  const auto created = static_cast<uint64_t>(*role.createtime) * 1000;  // unsigned, as it is the server's to choose
  SetRoleInfo({role.guid, role.charname, role.level, server.id, server.name, static_cast<int64_t>(created)});
}

std::string SDKUtil::GetDeviceInfo() const {
  const DeviceFacts& device = Device::Facts();
  const Vec2 screen = Display::Instance().Size();
  boost::json::object info{{"udid", device.id},
                           {"device_model", device.model},
                           {"device_width", std::to_string(static_cast<int>(screen.x))},
                           {"device_height", std::to_string(static_cast<int>(screen.y))},
                           {"channel", std::to_string(GetChannelID())},
                           {"os_name", device.system},
                           {"system_memory", std::to_string(device.systemMemoryMb)},
                           {"graphic_memory", "0"},  // all drawing is done in the main memory
                           {"os_ver", ""},
                           {"network", Device::Network() == NetworkKind::Local ? "wifi" : "mobile"}};
  const LocalAddresses addresses = LocalAddresses::Read();
  if (!addresses.ip.empty()) info["ip"] = addresses.ip;
  if (!addresses.ipv6.empty()) info["ipv6"] = addresses.ipv6;
  info["mac_addr"] = addresses.mac;
  return boost::json::serialize(info);
}

void SDKUtil::InitReturnKey() {
  if (Device::Facts().platform != PlatformKind::Android) return;
  returnKey_ = Stage::Instance().backKey.Connect([](bool& taken) {
    if (!UIManager::Find()) return;
    taken = true;
    Windows().ShowWarningByIndex("LOGIN_SIGN_OUT", [] { Sdk().SwitchAccount(); });
  });
}

void SDKUtil::LoginCB(SDKLoginArgs account) {
  Log("LoginSuccessCB");
  if (Client::Instance().windows.loggedIn()) {
    if (loginInfo.isLogouting) return;
    if (const std::string& uid = loginInfo.credentials.uid;
        !uid.empty() && !account.uid.empty() && uid != account.uid) {
      Log("账号已经切换，需要重新登录游戏");
      return GameEngine::Instance().Restart();
    }
  }
  PostEvent(MessageDefine::OnSdkLoginSuccess, std::move(account));
}

void SDKUtil::LoginFailCB(int code, std::string message) {
  Log("LoginFailCB");
  PostEvent(MessageDefine::OnSdkLoginFail, SDKLoginFailArgs{code, std::move(message)});
}

void SDKUtil::LogoutCB() {
  Log("SDK LogoutCB()");
  GameEngine::Instance().Restart();
}

void SDKUtil::ExitGameCB() { Device::Quit(); }

void SDKUtil::PayCB(PayOutcome outcome) {
  if (paid_.Count() > 0) return paid_.Emit(outcome);
  untold_.push_back(std::move(outcome));
}

Subscription SDKUtil::OnPayOutcome(std::function<void(const PayOutcome&)> listener) {
  for (const PayOutcome& outcome : std::exchange(untold_, {})) listener(outcome);
  return paid_.Connect(std::move(listener));
}

}  // namespace vextor
