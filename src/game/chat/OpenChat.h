// The ways into the chat popup. One that is open already turns to what is asked for.
#pragma once

#include <optional>

#include "game/chat/ChatEvents.h"

namespace vextor {

class IPlayerInfo;

/// Without a record: on the world's channel.
void OpenChat(std::optional<OpenChatWindowArgs> args);
void OpenPrivateChat(const IPlayerInfo& partner);

}  // namespace vextor
