// What the chat's window and events are given.
#pragma once

#include <memory>

#include "game/chat/ChatEnums.h"

namespace vextor {

struct ChatMessage;

/// Of OnRevcChat.
struct ChatArgs {
  std::shared_ptr<ChatMessage> data;
};

/// Opens the chat on a channel.
struct OpenChatWindowArgs {
  ChatType chatType{};
  int64_t targetGuid = 0;  ///< the partner of a private chat
};

}  // namespace vextor
