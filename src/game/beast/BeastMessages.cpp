#include "game/beast/BeastMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily BeastMessages() {
  return Family<GodBeastEquipSlot, GodBeastInfo, GameMessage_CGAddGodBeastExp, GameMessage_GCAddGodBeastExpRET,
                GameMessage_CGGodBeastLevelUp, GameMessage_GCGodBeastLevelUpRET,
                GameMessage_CGOneKeyGodBeastEquipLevelUp, GameMessage_GCOneKeyGodBeastEquipLevelUpRET,
                GameMessage_CGSelectCore, GameMessage_GCSelectCoreRET, GameMessage_CGGodBeastMaterialCombine,
                GameMessage_GCGodBeastMaterialCombineRET>();
}

}  // namespace vextor
