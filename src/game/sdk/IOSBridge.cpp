/*
 * Passes the game's calls to IOSImpl and turns the named callbacks into the game's own. A call
 * returns at once, and its outcome comes later through OnCallback, except that a login or payment
 * whose call fails is reported on the spot. The derived bridges run the shared steps first and
 * then add theirs, or change the callback before handing it down.
 */
#include "game/sdk/IOSBridge.h"

#include "game/sdk/ServiceAnswer.h"

namespace vextor {

void IOSBridge::Start() {
  // The listener's name is given before anything else is started, so that callbacks have an
  // address.
  IOSImpl::SetListener("GameEngine");
  StartDataSdk();
  InitCB();
}

void IOSBridge::Login() {
  Log("IOS SDK Login()");
  // This covers a call that did not get through; refusals by the service arrive as
  // "onLoginFailed".
  if (const auto begun = IOSImpl::Login(); !begun) LoginFailCB(noCode, begun.error().reason);
}

void IOSBridge::CreateRole(int64_t roleid, std::string_view rolename) {
  IOSImpl::CreateRole(std::to_string(roleid), std::string(rolename));
}

void IOSBridge::NotifyZone(int64_t roleid, std::string_view rolename) {
  IOSImpl::NotifyZone(ZoneId(), std::string(channel_.zoneName), std::to_string(roleid), std::string(rolename));
}

void IOSBridge::PushLocal(const std::array<std::string, 7>& message) {
  IOSImpl::SDKPushLocal(std::vector(message.begin(), message.end()));
}

void IOSBridge::OnCallback(std::string_view name, std::string_view json) {
  Log(name);
  const ServiceAnswer answer(json);
  if (name == "onInitSuccess") return InitCB();
  // A failed start is reported as a failed login, with the whole JSON as its message. Names that
  // match nothing here are ignored, which lets a derived bridge add its own.
  if (name == "onInitFailed" || name == "onLoginFailed") return LoginFailCB(noCode, std::string(json));
  if (name == "onLoginSuccess") return OnLoginSuccess(answer["userId"], answer["userToken"]);
  if (name == "onLogoutSuccess") return LogoutCB();
  if (name == "onPayCancel") return PayCB(SDKPayCancel{});
  if (name == "onPaySuccess") return PayCB(SDKPaySuccess{answer["identifier"], answer["cpOrderId"], answer["orderNo"]});
  if (name == "onPayFailed")
    PayFailCB({answer["identifier"], answer["cpOrderId"], answer["errorCode"], answer["errorMsg"]});
}

void IOSBridge::OnLoginSuccess(const std::string& uid, const std::string& token) {
  // A success without a uid counts as a failure, and nobody is signed in.
  if (uid.empty()) return LoginFailCB(noCode, "no uid");
  SignedIn(uid, token);
  IOSImpl::SetCurrentUser(uid, ZoneId());
}

void IOSSDK::OnCallback(std::string_view name, std::string_view json) {
  IOSBridge::OnCallback(name, json);
  // The data service is stopped after the base has run LogoutCB.
  if (name == "onLogoutSuccess") IOSImpl::StopDataSdk();
  if (name == "onExitGame") ExitGameCB();
}

void IOSVarnelSDK::CreateRole(int64_t roleid, std::string_view rolename) {
  IOSBridge::CreateRole(roleid, rolename);
  IOSImpl::AppsTrackEvent("af_complete_registration", "", 0);
}

void IOSVarnelSDK::NotifyZone(int64_t roleid, std::string_view rolename) {
  IOSBridge::NotifyZone(roleid, rolename);
  IOSImpl::AppsTrackEvent("af_login", "", 0);
}

void IOSVarnelSDK::RoleLevelUp(int level, int64_t) {
  if (IsAdLevel(level)) IOSImpl::AppsTrackEvent("af_level_achieved", "", level);
}

void IOSDostraSDK::Logout() {
  IOSBridge::Logout();
  // The client does not wait for the service; OnCallback drops the later answer if the uid is
  // still empty then.
  LogoutCB();
}

void IOSDostraSDK::Pay(std::string_view payData) {
  // The zone and the player's level go along with the order here, unlike in the base.
  FailPayUnless(IOSImpl::Pay(std::string(payData), GameServerId(), PlayerLevel()));
}

void IOSDostraSDK::UserCenter(std::string_view nickname, std::string_view clientVersion) {
  IOSImpl::UserCenter(GameServerId(), std::string(nickname), std::string(clientVersion));
}

void IOSDostraSDK::CustomerServiceCenter(std::string_view nickname, std::string_view clientVersion) {
  IOSImpl::CustomCenter(GameServerId(), std::string(nickname), std::string(clientVersion));
}

/// Of a payment only the callback's name counts here.
void IOSDostraSDK::OnCallback(std::string_view name, std::string_view json) {
  // The word on a logout that the client has not waited for.
  if (name == "onLogoutSuccess" && loginInfo.credentials.uid.empty()) return;
  // With an empty object in place of the answer, none of its order numbers or error texts reach
  // the game.
  if (name == "onPaySuccess" || name == "onPayFailed") json = "{}";
  IOSBridge::OnCallback(name, json);
}

}  // namespace vextor
