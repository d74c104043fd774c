#include "game/hero/ui/develop/DevelopWindows.h"

#include "framework/Client.h"
#include "game/hero/ui/develop/FeedingPopups.h"
#include "game/hero/ui/develop/HeroDevelopWindow.h"

namespace vextor {

void AddDevelopWindows(Client& client) {
  client.Page(WindowPage::HeroDevelopWindow, Make<HeroDevelopWindow>);
  client.Popup(EnforceWindowPage::HeroDevelopWarningWindow, Make<HeroDevelopWarningWindow>);
  client.Popup(EnforceWindowPage::HeroDevelopSelectHeroWindow, Make<HeroDevelopSelectHeroWindow>);
  client.Component<HeroDevelopItem>();
  HeroDevelopWindow::Export(client);
}

}  // namespace vextor
