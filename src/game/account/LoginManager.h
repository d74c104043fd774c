// How far the player has come on the way into the game.
#pragma once

#include <string_view>

#include "engine/Single.h"

namespace vextor {

/// In the order in which they are reached.
enum class LoginState {
  PreLogin,
  StartConnectLogin,
  ConnectLoginServerSuccess,
  StartEnterLoginServer,    ///< the account has been sent
  EnterLoginServerSuccess,  ///< it is accepted, and the list of servers is asked for
  StartConnectGateServer,
  ConnectGateServerSuccess,
  StartEnterGameServer,    ///< asking for entry; also while queueing and creating a role
  EnterGameServerSuccess,  ///< the player's state is being fetched for the first time
  LoginAllSuccess,
};

class LoginManager : public Single<LoginManager> {
 public:
  LoginManager() = default;

  /// PreLogin while the resources are still being updated.
  static LoginState GetState() { return Find() ? Instance().state_ : LoginState::PreLogin; }
  static void SetState(LoginState state);

  static bool InGame() { return GetState() == LoginState::LoginAllSuccess; }

 private:
  LoginState state_ = LoginState::PreLogin;
};

std::string_view NameOf(LoginState state);

}  // namespace vextor
