// What equipment adds to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/Game.h"
#include "game/equipment/EquipmentMessages.h"
#include "game/equipment/EquipmentTables.h"
#include "game/equipment/ServerEquipData.h"
#include "game/equipment/ui/EquipItem.h"
#include "game/equipment/ui/EquipTipWindow.h"
#include "game/hero/NormalHero.h"

namespace vextor {

void AddEquipment(Client& client) {
  client.Table<EquipDataSet>();

  client.Messages(EquipmentMessages());

  client.Popup(EnforceWindowPage::EquipTipWindow, Make<EquipTipWindow>);
  client.Popup(EnforceWindowPage::TipEquipWindow, Make<TipEquipWindow>);
  client.Component<EquipItem>();
  client.Component<EquipTip>();
  client.Component<EquipSuitProperty>();
  client.Export<EquipTipWindowArgs>();
  client.Export<EquipMenu>().Values<EquipMenu::Actions>();
  client.Export("EquipItem").Function("Init", [](const Node& node, EquipPtr piece, bool showHero) {
    node.As<EquipItem>().Init(piece).ShowHero(showHero);
  });

  client.Export<ServerEquipData>()
      .Members<&ServerEquipData::equip, &ServerEquipData::item, &ServerEquipData::GetEquipedHeroIcon,
               &ServerEquipData::GetEquipedSuitPartNum, &ServerEquipData::AccessoryActived>()
      .Property("isMateri", &ServerEquipData::isMateri)
      .Property("guid", &ServerEquipData::guid)
      .Property("type", &ServerEquipData::type)
      .Property("part", &ServerEquipData::part)
      .Property("star", &ServerEquipData::star)
      .Property("level", &ServerEquipData::level)
      .Property("quality", &ServerEquipData::quality)
      .Property("colorQuality", &ServerEquipData::colorQuality)
      .Property("mainAttr", &ServerEquipData::mainAttr)
      .Property("affixAttr", &ServerEquipData::affixAttr)
      .Property("subAttr", &ServerEquipData::subAttr)
      .Property("equippedHero", &ServerEquipData::equippedHero)
      .Property("suitId", &ServerEquipData::suitId)
      .Property("showName", &ServerEquipData::showName);
}

}  // namespace vextor
