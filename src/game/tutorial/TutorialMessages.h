// The messages of tutorial.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

struct GameMessage_CGNewbie {
  static constexpr GameMessageDefine messageId{1145};
  Required<1, int32_t> id;
  Undeclared undeclared;
};

struct GameMessage_GCNewbieRET {
  static constexpr GameMessageDefine messageId{1146};
  Required<1, int32_t> result;
  Repeated<2, int32_t> newbiecomplete;
  Undeclared undeclared;
};

struct GameMessage_CGCheckPoint {
  static constexpr GameMessageDefine messageId{1147};
  Required<1, int32_t> checkpoint;
  Undeclared undeclared;
};

struct GameMessage_GCCheckPointRET {
  static constexpr GameMessageDefine messageId{1148};
  Required<1, int32_t> result;
  Optional<2, int32_t> checkpoint;
  Undeclared undeclared;
};

MessageFamily TutorialMessages();

}  // namespace vextor
