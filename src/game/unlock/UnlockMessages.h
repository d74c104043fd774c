// The server's switches for the entrances of the mode map.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

/// Asks which entrances of the main map the server has closed. Only scripts send it.
struct GameMessage_CGEnterUnlockSwitch {
  static constexpr GameMessageDefine messageId{1911};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The entrances and their switches, as two lists in step.
struct GameMessage_GCEnterUnlockSwitchRET {
  static constexpr GameMessageDefine messageId{1912};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> enterunlockid;
  Repeated<3, int32_t> enterunlockswitch;  // 1 closed, anything else open
  Undeclared undeclared;
};

MessageFamily UnlockMessages();

}  // namespace vextor
