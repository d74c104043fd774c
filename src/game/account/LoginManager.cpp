#include "game/account/LoginManager.h"

#include "engine/LogSystem.h"
#include "engine/Reflect.h"

namespace vextor {

void LoginManager::SetState(LoginState state) {
  LogSystem::Debug("ChangeState:{0} To {1}", NameOf(GetState()), NameOf(state));
  Instance().state_ = state;
}

std::string_view NameOf(LoginState state) {
  return enumNames<LoginState::PreLogin, LoginState::LoginAllSuccess>[static_cast<size_t>(state)];
}

}  // namespace vextor
