// What the dice board game adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/boardgame/BoardGameMessages.h"
#include "game/boardgame/BoardGameTables.h"
#include "game/player/FetchChain.h"

namespace vextor {

void AddBoardGame(Client& client) {
  client.Table<RichManDataSet>();

  client.Messages(BoardGameMessages());

  KeepFetched<GameMessage_GCGetMonopolyDataRET>(client, ServerDataType::MonopolyData);
}

}  // namespace vextor
