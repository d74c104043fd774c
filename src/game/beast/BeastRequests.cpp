#include "game/beast/BeastRequests.h"

#include "framework/network/Send.h"
#include "game/beast/BeastMessages.h"
#include "game/player/MirrorOverride.h"

namespace vextor {

void SendMsgGodBeastLevelUp(int equipSlot, int64_t beastGuid) {
  if (OverriddenOnMirror<SendMsgGodBeastLevelUp>(equipSlot, beastGuid)) return;
  Send(GameMessage_CGGodBeastLevelUp{.godbeastguid = beastGuid, .equipslot = equipSlot});
}

void SendMsgSelfGodBeastLevelUp(int64_t beastGuid) {
  if (OverriddenOnMirror<SendMsgSelfGodBeastLevelUp>(beastGuid)) return;
  Send(GameMessage_CGAddGodBeastExp{.godbeastguid = beastGuid});
}

void SendMsgOneKeyGodBeastLevelUp(int64_t beastGuid) {
  if (OverriddenOnMirror<SendMsgOneKeyGodBeastLevelUp>(beastGuid)) return;
  Send(GameMessage_CGOneKeyGodBeastEquipLevelUp{.godbeastguid = beastGuid});
}

void SendMsgMaterialCombine(int recipe, int times) {
  if (OverriddenOnMirror<SendMsgMaterialCombine>(recipe, times)) return;
  Send(GameMessage_CGGodBeastMaterialCombine{.combinetype = recipe, .combinenum = times});
}

void SendMsgSelectCore(int index, int64_t beastGuid) {
  if (OverriddenOnMirror<SendMsgSelectCore>(index, beastGuid)) return;
  if (index == std::numeric_limits<int>::max()) return;
  Send(GameMessage_CGSelectCore{.godbeastguid = beastGuid, .coreid = index + 1});
}

}  // namespace vextor
