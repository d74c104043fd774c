// What the dialogs and widgets that all subjects share add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/common/LoadingWindow.h"

namespace vextor {

void AddCommon(Client& client) { client.Cover(TransmitModType::Normal, Make<LoadingWindow>); }

}  // namespace vextor
