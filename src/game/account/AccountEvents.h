// The records of the events on the way into the game.
#pragma once

#include <string>

#include "engine/Signal.h"
#include "framework/event/MessageDefine.h"

namespace vextor {

/// The server knows the player again after a lost connection. Whatever waited for an answer over that one may try anew.
/// Unlike OnReconnectFinish it leaves the player, and the mirror, as they are.
inline constexpr MessageDefine OnReconnected{1001};

/// For whom it makes no difference: either tells that a lost connection is back.
inline constexpr MessageDefine reconnections[] = {OnReconnected, MessageDefine::OnReconnectFinish};

/// Of OnGetAnnouncement; opens the AnnouncementWindow.
struct AnnouncementDataAgs {
  std::string announcement;
  std::string url;  ///< empty: there is no more to read
};

/// Of OnLoginFail.
struct ConnectFailArgs {
  int errCode = 0;
};

/// Of OnConnectLine; opens the LineWindow.
struct LineWindowAgrs {
  int playerNum = 0;  ///< ahead in the queue
  int waitTime = 0;   ///< seconds
  Action callback;    ///< when the wait is over
};

}  // namespace vextor
