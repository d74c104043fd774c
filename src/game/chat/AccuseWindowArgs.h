// What the window that reports a player is opened with.
#pragma once

#include <cstdint>
#include <string>

namespace vextor {

/// A player who was picked from a chat message. The player menu hands it on.
struct PlayerChatInfo {
  std::string Name;
  int64_t Guid = 0;
  std::string Des;  ///< what the message said
  bool IsChat = true;
};

}  // namespace vextor
