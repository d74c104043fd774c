// A player who was picked from a chat message, for the player menu and the report window.
#pragma once

#include <cstdint>
#include <string>

namespace vextor {

struct PlayerChatInfo {
  std::string Name;
  int64_t Guid = 0;
  std::string Des;  ///< what the message said
  bool IsChat = true;
};

}  // namespace vextor
