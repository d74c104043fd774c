// What the framework adds to the client, in the order in which it starts.
#include "framework/Framework.h"

#include "framework/Client.h"

namespace vextor {

void AddFramework([[maybe_unused]] Client& client) {
  // PreInit: bundles, the device's settings, sound.

  // InitModule: network, scripts.

  // Init: what the update screen needs.

  // PostInit: the script "Main".

  // InitOther: tables, then windows.

  // PostInitOther: the hot fixes.
}

}  // namespace vextor
