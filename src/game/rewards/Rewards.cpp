// What rewards add to the client.
#include "framework/Client.h"
#include "game/rewards/RewardsExports.h"
#include "game/rewards/ui/RewardWindows.h"

namespace vextor {

void AddRewards(Client& client) {
  client.Popup(EnforceWindowPage::RewardWarningWindow, Make<RewardWarningWindow>);
  client.Popup(EnforceWindowPage::BoxShowWarningWindow, Make<BoxShowWarningWindow>);

  ExportRewards(client);
}

}  // namespace vextor
