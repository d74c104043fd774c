// What the chat's window and events are given.
#pragma once

#include "game/chat/ChatMessage.h"

namespace vextor {

/// Of OnRevcChat.
struct ChatArgs {
  ChatLine data;
};

/// Opens the chat on a channel.
struct OpenChatWindowArgs {
  ChatType chatType{};
  int64_t targetGuid = 0;  ///< the partner of a private chat
};

}  // namespace vextor
