// What equipment adds to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/Game.h"
#include "game/equipment/EquipmentMessages.h"
#include "game/equipment/EquipmentTables.h"
#include "game/equipment/ServerEquipData.h"

namespace vextor {

void AddEquipment(Client& client) {
  client.Table<EquipDataSet>();

  client.Messages(EquipmentMessages());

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
