// What the dice board game adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/boardgame/BoardGameMessages.h"

namespace vextor {

void AddBoardGame(Client& client) { client.Messages(BoardGameMessages()); }

}  // namespace vextor
