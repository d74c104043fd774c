// What the framework adds to the client, in the order in which it starts.
#include "framework/Framework.h"

#include "framework/Client.h"
#include "framework/tables/Tables.h"

namespace vextor {

void AddFramework(Client& client) {
  // PreInit: bundles, the device's settings, sound.

  // InitModule: network, scripts.

  // Init: what the update screen needs.

  // PostInit: the script "Main".

  // InitOther: tables, then windows.
  AddTables(client);

  // PostInitOther: the hot fixes.
}

}  // namespace vextor
