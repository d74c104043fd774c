// What the developers' tools add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/debug/DebugMessages.h"
#include "game/debug/FPSCollect.h"
#include "game/debug/ui/DebugEnforceWindow.h"

namespace vextor {

void AddDebug(Client& client) {
  client.Messages(DebugMessages());
  client.Manager<FPSCollect>(Phase::Init);
  client.Popup(EnforceWindowPage::DebugEnforceWindow, Make<DebugEnforceWindow>);
}

}  // namespace vextor
