#include "game/debug/DebugMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily DebugMessages() {
  return Family<GameMessage_CGgmCmd, GameMessage_GCgmCmdRET, GameMessage_CGTestCreateEquip,
                GameMessage_GCTestCreateEquipRET>();
}

}  // namespace vextor
