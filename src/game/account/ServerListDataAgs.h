// The game servers that an account may see, as the login page offers them. It is the argument of OnGetServerList.
#pragma once

#include "game/sdk/LoginInfo.h"

namespace vextor {

struct ServerListDataAgs {
  static ServerListDataAgs For(const LoginInfo& account, const GameMessage_LCServerListRET& list);

  /// The one to offer before the player has chosen; null if there is none at all.
  const serverinfo* Default() const;

  std::vector<serverinfo> servers;     ///< recommended ones first, then new ones, then by priority, then the youngest
  std::vector<serverinfo> recommends;  ///< the recommended and the new among them
  std::vector<serverinfo> recents;     ///< in the login server's order
  int64_t recommendServer = 0;
};

}  // namespace vextor
