// What mail adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/mail/MailMessages.h"
#include "game/mail/MailTables.h"

namespace vextor {

void AddMail(Client& client) {
  client.Table<MailDataSet>();

  client.Messages(MailMessages());
}

}  // namespace vextor
