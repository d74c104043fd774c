// What the resource update adds to the client.
#include "framework/Client.h"
#include "game/update/ModResourceUpdate.h"
#include "game/update/ui/LogoWindow.h"

namespace vextor {

void AddUpdate(Client& client) {
  client.Mode(ModType::ResourceUpdate, Make<ModResourceUpdate>);
  client.Page(WindowPage::LogoWindow, Make<LogoWindow>);
}

}  // namespace vextor
