// One client's connection to the practice server.
#pragma once

#include "engine/net/Sockets.h"
#include "framework/protocol/Codec.h"

namespace vextor::practice {

class Player;
struct Account;

class Session {
 public:
  Session() = default;
  Session(const Session&) = delete;
  Session& operator=(const Session&) = delete;
  ~Session() { Close(); }

  template <Message M>
  void Send(const M& message) {
    Send(M::messageId, Encode(message).value());
  }
  void Send(GameMessageDefine id, std::string_view body);

  /// From now on the connection speaks for this player. One that did so before is closed.
  void Play(Player& player);
  Player* Playing() const { return player_; }

  void Close();

  std::optional<TcpConnection> connection;  ///< none once closed
  Account* account = nullptr;               ///< whose ticket it has shown

 private:
  void Leave();

  Player* player_ = nullptr;
};

}  // namespace vextor::practice
