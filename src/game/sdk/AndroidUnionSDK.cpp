/*
 * Signs in through whichever login screen was chosen and passes the service's answers on to the
 * game. Login and Logout both clear lastuid_, and OnLogin fills it again. An answer with another
 * uid while one is remembered therefore means that the player changed accounts inside the service,
 * and the client is logged out first. Failures of login and payment are shown as a text with the
 * code behind it.
 */
#include "game/sdk/AndroidUnionSDK.h"

#include "framework/windows/UIManager.h"
#include "framework/windows/WindowEvents.h"
#include "game/sdk/ServiceAnswer.h"

namespace vextor {

bool AndroidUnionSDK::IsYYB() const {
  constexpr int storeChannels[] = {33, 48};
  // A failed call gives channel 0, which is not in the list, so the answer is then false.
  return std::ranges::count(storeChannels, GetChannelID()) > 0;
}

void AndroidUnionSDK::Login() {
  // Forgetting the last account makes the next answer a first login, whichever account it brings.
  lastuid_.clear();
  InvokeEvent(MessageDefine::StartTurningWait, TurningWaitWindowArg{TurningStyle::SignInTurning});
  // The choice made by LoginWith stays in platform_, so later plain logins open the same screen.
  BeginLogin(!platform_ ? "login" : platform_ == YybAccount::QQ ? "QQlogin" : "WXlogin");
}

void AndroidUnionSDK::LoginWith(YybAccount account) {
  platform_ = account;
  Login();
}

void AndroidUnionSDK::Logout() {
  lastuid_.clear();
  AndriodSDK::Logout();
}

void AndroidUnionSDK::SetRoleInfo(const RoleInfo& role) {
  // Values go by position. The publisher's zone comes before the game server on which the role
  // lives, and the server's number and the creation time travel as text.
  android_.CallAndroidApi(
      "setRoleInfo", {role.roleid, role.rolename, role.level, "vip", ids_.server_id, std::string(channel_.zoneName),
                      std::to_string(role.serverid), role.servername, std::to_string(role.createTime)});
}

void AndroidUnionSDK::RoleLevelUp(int, int64_t serverTimeMilliseconds) {
  android_.CallAndroidApi("levelUp", {std::to_string(serverTimeMilliseconds)});
}

Result<NativeArgs> AndroidUnionSDK::PayArgs(const Order& order) const {
  return NativeArgs{order.price, order.count, order.cpOrderId, order.name, order.name, order.extension};
}

void AndroidUnionSDK::StartDataSdk(const std::string& uid) {
  android_.CallAndroidApi("InitDataSdk", {uid, ids_.merchant_id, ids_.app_id, ids_.pz_server_id, ids_.app_key});
}

void AndroidUnionSDK::OnLogin(int code, const std::string& data) {
  // The wait ends before the code is looked at, so it stops whatever the answer is.
  StopSignInWait();
  if (code != StatusCode_Success) return;
  const ServiceAnswer account(data);
  const std::string uid = account["userid"];
  if (uid.empty()) return OnLoginFail(StatusCode_Failed, "no uid");
  // With "A" remembered, an answer for "B" stores "B", sets isAutoLogin and logs out without
  // signing "B" in here. A first answer, or "A" again, goes on to SignedIn.
  if (const std::string before = std::exchange(lastuid_, uid); !before.empty() && before != uid) {
    isAutoLogin = true;
    return LogoutCB();
  }
  SignedIn(uid, account["channeltoken"], account["sessionid"]);
  StartDataSdk(uid);
}

void AndroidUnionSDK::OnLoginFail(int code, const std::string& data) {
  StopSignInWait();
  AndriodSDK::OnLoginFail(code, data);
  // The failure has already been reported above; without a UIManager just the warning is left out.
  if (!UIManager::Find()) return;
  const char* key = code == StatusCode_LoginClose    ? "LOGIN_ERR_CLOSE"
                    : code == StatusCode_LoginCancel ? "LOGIN_ERR_CANCEL"
                                                     : "LOGIN_ERR_FAIL";
  // Code -105, for example, shows the LOGIN_ERR_CLOSE text followed by "_-105".
  Windows().ShowWarningByIndex(Format("{0}_{1}", LocalizedDataTool::GetString(key), code), {});
}

void AndroidUnionSDK::OnLogout(int code) {
  // Set before the base handles the logout, so that the flag is already up when it does.
  if (code == StatusCode_Success) loginInfo.isLogouting = true;
  AndriodSDK::OnLogout(code);
}

/// This service's messages are not for players, who are told the number instead.
void AndroidUnionSDK::OnPay(int code, const std::string& data) {
  if (code == StatusCode_Success) return AndriodSDK::OnPay(code, data);
  // Both cancel codes, -200 and -202, end the payment without a warning.
  if (code == StatusCode_Canceled || code == StatusCode_Canceled2) return PayCB(SDKPayCancel{});
  const bool told = UIManager::Find();
  if (told) Windows().ShowWarningByIndex(Format("{0}_{1}", LocalizedDataTool::GetString("RECHARGE_FAIL"), code), {});
  // The flag told records whether the player has already seen the warning.
  PayFailCB({.errorCode = std::to_string(code), .told = told});
}

}  // namespace vextor
