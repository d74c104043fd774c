// What the chat's window and events are given.
#pragma once

#include <memory>

#include "framework/event/MessageDefine.h"
#include "game/chat/ChatEnums.h"

namespace vextor {

inline constexpr MessageDefine OnChatRefused{1021};  ///< what the player said has not been passed on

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
