// What equipment adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/equipment/EquipmentExports.h"
#include "game/equipment/EquipmentHandlers.h"
#include "game/equipment/EquipmentMessages.h"
#include "game/equipment/EquipmentTables.h"
#include "game/equipment/ui/EquipItem.h"
#include "game/equipment/ui/EquipTipWindow.h"

namespace vextor {

void AddEquipment(Client& client) {
  client.Table<EquipDataSet>();

  client.Messages(EquipmentMessages());

  client.Popup(EnforceWindowPage::EquipTipWindow, Make<EquipTipWindow>);
  client.Popup(EnforceWindowPage::TipEquipWindow, Make<TipEquipWindow>);
  client.Component<EquipItem>();
  client.Component<EquipTip>();
  client.Component<EquipSuitProperty>();

  AddEquipmentHandlers(client);

  ExportEquipment(client);
}

}  // namespace vextor
