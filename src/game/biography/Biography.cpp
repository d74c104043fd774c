// What the heroes' biographies add to the client.
#include "game/Game.h"
#include "game/biography/BiographyExports.h"

namespace vextor {

void AddBiography(Client& client) { ExportBiography(client); }

}  // namespace vextor
