// What equipment adds to the client.
#include "framework/Client.h"
#include "game/equipment/EquipmentExports.h"
#include "game/equipment/EquipmentHandlers.h"
#include "game/equipment/EquipmentMessages.h"
#include "game/equipment/EquipmentTables.h"
#include "game/equipment/ui/EquipBag.h"
#include "game/equipment/ui/EquipItem.h"
#include "game/equipment/ui/EquipLevelupWindow.h"
#include "game/equipment/ui/EquipSellBag.h"
#include "game/equipment/ui/EquipTipWindow.h"
#include "game/equipment/ui/EquipmentStrengthenWindow.h"
#include "game/equipment/ui/EquipmentWindow.h"
#include "game/equipment/ui/Suits.h"

namespace vextor {

// Registers the tables, messages, windows and components, then the handlers and the script
// exports. The Make functions are handed over uncalled, so no window is built here.
void AddEquipment(Client& client) {
  client.Table<EquipDataSet>();

  client.Messages(EquipmentMessages());

  client.Page(WindowPage::EquipmentWindow, Make<EquipmentWindow>);
  client.Page(WindowPage::EquipmentStrengthenWindow, Make<EquipmentStrengthenWindow>);
  // Popups are registered under EnforceWindowPage and pages under WindowPage, and a window has to
  // be opened by the same kind of name.
  client.Popup(EnforceWindowPage::EquipLevelupWindow, Make<EquipLevelupWindow>);
  client.Popup(EnforceWindowPage::EquipTipWindow, Make<EquipTipWindow>);
  // Not to be confused with the line above: TipEquipWindow and EquipTipWindow are two classes,
  // each with its own entry.
  client.Popup(EnforceWindowPage::TipEquipWindow, Make<TipEquipWindow>);
  client.Popup(EnforceWindowPage::SuitDetailWindow, Make<SuitDetailWindow>);
  client.Component<EquipBag>();
  client.Component<EquipSellBag>();
  // The hero page's package has its own version of this component, served by the same class, so a
  // change to EquipSellBag affects both. The same holds for EquipSuitItem below.
  client.Component<EquipSellBag>("ui://HeroDevelopWindow/SellBag");
  client.Component<EquipSuitItem>();
  client.Component<EquipSuitItem>("ui://HeroDevelopWindow/SuitItem");
  client.Component<SuitDetail>();
  client.Component<EquipItem>();
  client.Component<EquipTip>();
  client.Component<EquipSuitProperty>();

  AddEquipmentHandlers(client);

  ExportEquipment(client);
}

}  // namespace vextor
