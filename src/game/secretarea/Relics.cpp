#include "game/secretarea/Relics.h"

#include "framework/Client.h"
#include "game/secretarea/ui/relic/HalidomRewardWindow.h"
#include "game/secretarea/ui/relic/HalidomTips.h"
#include "game/secretarea/ui/relic/HalidomWidgets.h"

namespace vextor {

void AddRelics(Client& client) {
  client.Popup(EnforceWindowPage::HalidomTipWindow, Make<HalidomTipWindow>);
  client.Popup(EnforceWindowPage::HalidomListWindow, Make<HalidomListWindow>);
  client.Popup(EnforceWindowPage::HalidomRewardWindow, Make<HalidomRewardWindow>);

  client.Component<HalidomItem>();
  client.Component<HalidomColumn>();
  client.Component<HalidomAndSkill>();
  client.Component<HalidomList>();
  client.Component<HalidomInfo>();
  client.Component<CmptHalidomItem>();
  client.Component<CmptRwardHalidom>();
}

}  // namespace vextor
