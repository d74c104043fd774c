/*
 * Builds the equipment requests and sends them to the server. Nothing here changes local state;
 * the bag and the hero change when the replies are handled.
 */
#include "game/equipment/EquipmentRequests.h"

#include "framework/network/Send.h"
#include "game/unit/UnitRequests.h"

namespace vextor {

void SendMsgEquipEquip(int64_t equipGuid, int64_t heroGuid, int optEquipType) {
  Send(GameMessage_CGEquipEquip{.equip_guid = equipGuid, .hero_guid = heroGuid, .optequiptype = optEquipType});
}

void SendMsgUnEquipEquip(int64_t equipGuid, int64_t heroGuid) {
  Send(GameMessage_CGUnEquipEquip{.equip_guid = equipGuid, .hero_guid = heroGuid});
}

void SendMsgLevelUpEquip(int64_t equipGuid, const std::vector<int64_t>& feedEquipList,
                         const std::vector<FeedEquip>& feedItems) {
  // CheckRepetitionGUID goes over the guids first, because the message wants each fed piece once.
  Send(GameMessage_CGLevelUpEquip{
      .equip_guid = equipGuid, .feedequips = CheckRepetitionGUID(feedEquipList), .feeditems = feedItems});
}

void SendMsgSellEquip(const std::vector<EquipPtr>& equipList) {
  GameMessage_CGSellEquip request;
  for (const EquipPtr& piece : equipList) {
    // Null entries are skipped, but the request goes out even if no guid is left in it.
    if (piece) request.equip_guid.push_back(piece->guid());
  }
  Send(request);
}

}  // namespace vextor
