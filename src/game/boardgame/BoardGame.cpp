// What the dice board game adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/boardgame/BoardGameMessages.h"
#include "game/boardgame/BoardGameTables.h"

namespace vextor {

void AddBoardGame(Client& client) {
  client.Table<RichManDataSet>();

  client.Messages(BoardGameMessages());
}

}  // namespace vextor
