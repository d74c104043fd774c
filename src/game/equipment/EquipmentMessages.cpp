/*
 * Gathers the equipment enums, the records and the request and reply messages into one message
 * family. HeroInfo, itemInfo and rewardsdata, which some of these replies carry, are not part of
 * this list.
 */
#include "game/equipment/EquipmentMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily EquipmentMessages() {
  return Family<EquipType, EquipArmorPart, EquipAccessoryPart, EquipAttrType, EquipOpt, FeedHeroesOptEquipType,
                equipAttr, equipInfo, suitAttr, GameMessage_CGEquipEquip, GameMessage_GCEquipEquipRET,
                GameMessage_CGUnEquipEquip, GameMessage_GCUnEquipEquipRET, FeedEquip, GameMessage_CGLevelUpEquip,
                GameMessage_GCLevelUpEquipRET, GameMessage_CGSellEquip, GameMessage_GCSellEquipRET,
                GameMessage_CGExtendEquipBag, GameMessage_GCExtendEquipBagRET>();
}

}  // namespace vextor
