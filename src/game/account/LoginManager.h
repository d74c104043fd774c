// How far the player has come on the way into the game.
#pragma once

#include <string_view>

#include "engine/Single.h"
#include "framework/event/EventArgs.h"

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

enum class Entry {
  InTurn,
  Forced,  ///< past the queue, in which the player has stood
};

class LoginManager : public Single<LoginManager> {
 public:
  LoginManager() = default;

  /// PreLogin while the resources are still being updated.
  static LoginState GetState() { return Find() ? Instance().state_ : LoginState::PreLogin; }
  static void SetState(LoginState state);

  static bool IsState(LoginState state) { return GetState() == state; }
  static bool IsStateOver(LoginState state, bool andEqual) {
    return GetState() > state || (andEqual && IsState(state));
  }
  static bool InGame() { return IsState(LoginState::LoginAllSuccess); }
  /// In the queue, naming a role or fetching. A room that the player has left behind may speak up already; the city
  /// then offers the way back.
  static bool OnTheWayIn() { return IsStateOver(LoginState::ConnectGateServerSuccess, true) && !InGame(); }

  /// Asks the game server to let the player in.
  static void AskForEntry(Entry entry);

  // Steps of a login that is written in scripts: they do what these put in their place, and else nothing.
  void OutServerLogin();
  void OnEntryServerLoginAck(const EventArgs& args);
  void GetServerListAck(const EventArgs& args);
  void ProcessGateServerLogin();
  void GateServerLogin();
  void OnGateServerLoginAck(const EventArgs& args);

 private:
  LoginState state_ = LoginState::PreLogin;
};

std::string_view NameOf(LoginState state);

}  // namespace vextor
