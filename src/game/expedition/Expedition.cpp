// What the expedition adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/expedition/ExpeditionExports.h"
#include "game/expedition/ExpeditionMessages.h"
#include "game/expedition/ExpeditionTables.h"

namespace vextor {

void AddExpedition(Client& client) {
  client.Table<AnabasisInstanceDataSet>();

  client.Messages(ExpeditionMessages());

  ExportExpedition(client);
}

}  // namespace vextor
