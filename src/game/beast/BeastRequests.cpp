#include "game/beast/BeastRequests.h"

#include "framework/network/Send.h"
#include "game/beast/BeastMessages.h"
#include "game/player/MirrorOverride.h"
#include "game/shop/SendPurchase.h"

namespace vextor {

void SendMsgGodBeastLevelUp(int equipSlot, int64_t beastGuid) {
  if (OverriddenOnMirror<SendMsgGodBeastLevelUp>(equipSlot, beastGuid)) return;
  SendPurchase(GameMessage_CGGodBeastLevelUp{.godbeastguid = beastGuid, .equipslot = equipSlot});
}

void SendMsgSelfGodBeastLevelUp(int64_t beastGuid) {
  if (OverriddenOnMirror<SendMsgSelfGodBeastLevelUp>(beastGuid)) return;
  SendPurchase(GameMessage_CGAddGodBeastExp{.godbeastguid = beastGuid});
}

void SendMsgOneKeyGodBeastLevelUp(int64_t beastGuid) {
  if (OverriddenOnMirror<SendMsgOneKeyGodBeastLevelUp>(beastGuid)) return;
  SendPurchase(GameMessage_CGOneKeyGodBeastEquipLevelUp{.godbeastguid = beastGuid});
}

void SendMsgMaterialCombine(int recipe, int times) {
  if (OverriddenOnMirror<SendMsgMaterialCombine>(recipe, times)) return;
  SendPurchase(GameMessage_CGGodBeastMaterialCombine{.combinetype = recipe, .combinenum = times});
}

void SendMsgSelectCore(int index, int64_t beastGuid) {
  if (OverriddenOnMirror<SendMsgSelectCore>(index, beastGuid)) return;
  if (index == std::numeric_limits<int>::max()) return;
  Send(GameMessage_CGSelectCore{.godbeastguid = beastGuid, .coreid = index + 1});
}

}  // namespace vextor
