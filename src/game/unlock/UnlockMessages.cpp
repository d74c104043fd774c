#include "game/unlock/UnlockMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily UnlockMessages() { return Family<GameMessage_CGEnterUnlockSwitch, GameMessage_GCEnterUnlockSwitchRET>(); }

}  // namespace vextor
