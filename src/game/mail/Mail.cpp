// What mail adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/mail/MailMessages.h"

namespace vextor {

void AddMail(Client& client) { client.Messages(MailMessages()); }

}  // namespace vextor
