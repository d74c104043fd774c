// What the player asks of the server for equipment.
#pragma once

#include "game/bag/ServerEquipData.h"
#include "game/equipment/EquipmentMessages.h"

namespace vextor {

/// The OptEquipType says what becomes of the piece that is worn there now.
void SendMsgEquipEquip(int64_t equipGuid, int64_t heroGuid, int optEquipType);
void SendMsgUnEquipEquip(int64_t equipGuid, int64_t heroGuid);
void SendMsgLevelUpEquip(int64_t equipGuid, const std::vector<int64_t>& feedEquipList,
                         const std::vector<FeedEquip>& feedItems);
void SendMsgSellEquip(const std::vector<EquipPtr>& equipList);

}  // namespace vextor
