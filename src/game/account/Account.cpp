// What signing in adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/account/AccountMessages.h"
#include "game/account/AccountTables.h"
#include "game/account/LoginManager.h"
#include "game/account/LoginMessages.h"

namespace vextor {

void AddAccount(Client& client) {
  client.Table<ChannelAddressDataSet>();
  client.Table<RandomNameDataSet>();

  client.Messages(AccountMessages());
  client.Messages(LoginMessages());
  client.Manager<LoginManager>(Phase::InitOther);
}

}  // namespace vextor
