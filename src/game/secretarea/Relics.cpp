#include "game/secretarea/Relics.h"

#include "framework/Client.h"
#include "game/secretarea/RelicExports.h"
#include "game/secretarea/ui/entrance/BuySecretAreaTimeWindow.h"
#include "game/secretarea/ui/entrance/LuckyStoreWindow.h"
#include "game/secretarea/ui/entrance/SecretAreaEntranceWindow.h"
#include "game/secretarea/ui/relic/HalidomBagWindow.h"
#include "game/secretarea/ui/relic/HalidomBagWindowNew.h"
#include "game/secretarea/ui/relic/HalidomRewardWindow.h"
#include "game/secretarea/ui/relic/HalidomSlots.h"
#include "game/secretarea/ui/relic/HalidomTips.h"
#include "game/secretarea/ui/relic/HalidomWidgets.h"
#include "game/secretarea/ui/shop/SecretAreaShopWindow.h"

namespace vextor {

void AddRelics(Client& client) {
  client.Page(WindowPage::SecretAreaEntranceWindow, Make<SecretAreaEntranceWindow>);
  client.Popup(EnforceWindowPage::BuySecretAreaTimeWindow, Make<BuySecretAreaTimeWindow>);
  client.Popup(EnforceWindowPage::LuckyStoreWindow, Make<LuckyStoreWindow>);
  client.Popup(EnforceWindowPage::SecretAreaShopWindow, Make<SecretAreaShopWindow>);
  client.Popup(EnforceWindowPage::HalidomBagWindow, Make<HalidomBagWindow>);
  client.Popup(EnforceWindowPage::HalidomBagWindowNew, Make<HalidomBagWindowNew>);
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
  for (int slot = 1; slot <= RelicSlots::count; ++slot)
    client.Component<HalidomSlot>(Format("ui://SecretAreaWindow/halidomInfoBtn{0}", slot));
  client.Component<HalidomSlotNew>();
  client.Component<HalidomSlotDetail>();
  client.Component<HalidomShopItem>();
  client.Component<BattleShopItem>();

  ExportRelics(client);
}

}  // namespace vextor
