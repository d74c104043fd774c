// What the chat's window is given.
#pragma once

#include "game/chat/ChatEnums.h"

namespace vextor {

/// Opens the chat on a channel.
struct OpenChatWindowArgs {
  ChatType chatType{};
  int64_t targetGuid = 0;  ///< the partner of a private chat
};

}  // namespace vextor
