#include "game/account/LoginManager.h"

#include "engine/LogSystem.h"
#include "engine/Reflect.h"
#include "engine/lua/Override.h"
#include "framework/network/Send.h"
#include "game/account/AccountMessages.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {

void LoginManager::SetState(LoginState state) {
  LogSystem::Debug("ChangeState:{0} To {1}", NameOf(GetState()), NameOf(state));
  Instance().state_ = state;
}

void LoginManager::AskForEntry(Entry entry) {
  const LoginInfo& account = Sdk().loginInfo;
  Send(GameMessage_CGLogin{.verifycode = account.verifyCode,
                           .accountguid = account.accountGuid,
                           .device_info = Sdk().GetDeviceInfo(),
                           .forceenter = entry == Entry::Forced});
}

void LoginManager::OutServerLogin() { Overridden<&LoginManager::OutServerLogin>(this); }
void LoginManager::OnEntryServerLoginAck(const EventArgs& args) {
  Overridden<&LoginManager::OnEntryServerLoginAck>(this, args);
}
void LoginManager::GetServerListAck(const EventArgs& args) { Overridden<&LoginManager::GetServerListAck>(this, args); }
void LoginManager::ProcessGateServerLogin() { Overridden<&LoginManager::ProcessGateServerLogin>(this); }
void LoginManager::GateServerLogin() { Overridden<&LoginManager::GateServerLogin>(this); }
void LoginManager::OnGateServerLoginAck(const EventArgs& args) {
  Overridden<&LoginManager::OnGateServerLoginAck>(this, args);
}

std::string_view NameOf(LoginState state) {
  const auto& names = enumNames<LoginState::PreLogin, LoginState::LoginAllSuccess>;
  const auto index = static_cast<size_t>(state);  // a script may set any number
  return index < names.size() ? names[index] : "unknown";
}

}  // namespace vextor
