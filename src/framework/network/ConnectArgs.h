// What travels with OnConnect.
#pragma once

namespace vextor {

struct ConnectArgs {
  static constexpr int gameConnection = 2;  ///< the only kind: rooms are relayed over it

  int result = 0;
  int connectType = gameConnection;
};

}  // namespace vextor
