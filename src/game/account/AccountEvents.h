// The records of the events on the way into the game.
#pragma once

#include <string>

#include "engine/Signal.h"

namespace vextor {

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
