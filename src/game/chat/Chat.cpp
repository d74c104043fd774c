// What chat adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/chat/ChatMessages.h"

namespace vextor {

void AddChat(Client& client) { client.Messages(ChatMessages()); }

}  // namespace vextor
