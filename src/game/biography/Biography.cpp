// What the heroes' biographies add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/biography/BiographyExports.h"
#include "game/biography/PlotMessages.h"
#include "game/biography/PlotTables.h"

namespace vextor {

void AddBiography(Client& client) {
  client.Table<PlotDataSet>();

  client.Messages(PlotMessages());

  ExportBiography(client);
}

}  // namespace vextor
