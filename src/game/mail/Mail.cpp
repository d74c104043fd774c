// What mail adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/mail/MailMessages.h"
#include "game/mail/MailTables.h"
#include "game/player/FetchChain.h"

namespace vextor {

void AddMail(Client& client) {
  client.Table<MailDataSet>();

  client.Messages(MailMessages());

  KeepFetched<GameMessage_GCRequireMailBoxRET>(client, ServerDataType::MailData, MessageDefine::OnRequireMailBoxRET);
}

}  // namespace vextor
