// What chat adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/chat/ChatMessages.h"
#include "game/chat/ChatTables.h"

namespace vextor {

void AddChat(Client& client) {
  client.Table<EmojiDataSet>();
  client.Table<SystemChatDataSet>();
  client.Table<ReportDataSet>();

  client.Messages(ChatMessages());
}

}  // namespace vextor
