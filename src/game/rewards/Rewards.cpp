// What rewards add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/rewards/ui/RewardWindows.h"

namespace vextor {

void AddRewards(Client& client) {
  client.Popup(EnforceWindowPage::RewardWarningWindow, Make<RewardWarningWindow>);
  client.Popup(EnforceWindowPage::BoxShowWarningWindow, Make<BoxShowWarningWindow>);
}

}  // namespace vextor
