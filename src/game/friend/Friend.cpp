// What friends add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/friend/FriendMessages.h"

namespace vextor {

void AddFriend(Client& client) { client.Messages(FriendMessages()); }

}  // namespace vextor
