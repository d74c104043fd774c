// How far the player has come in the tutorials and in the story's dialogs.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

/// Reports a tutorial step as done.
struct GameMessage_CGNewbie {
  static constexpr GameMessageDefine messageId{1145};
  Required<1, int32_t> id;  // a row of the guide table
  Undeclared undeclared;
};

/// All the steps that are done; replaces summonerInfo::newbiecomplete.
struct GameMessage_GCNewbieRET {
  static constexpr GameMessageDefine messageId{1146};
  Required<1, int32_t> result;
  Repeated<2, int32_t> newbiecomplete;
  Undeclared undeclared;
};

/// Reports a story step further than any reached before.
struct GameMessage_CGCheckPoint {
  static constexpr GameMessageDefine messageId{1147};
  Required<1, int32_t> checkpoint;
  Undeclared undeclared;
};

/// Acknowledges the story step. Nobody listens.
struct GameMessage_GCCheckPointRET {
  static constexpr GameMessageDefine messageId{1148};
  Required<1, int32_t> result;
  Optional<2, int32_t> checkpoint;
  Undeclared undeclared;
};

MessageFamily TutorialMessages();

}  // namespace vextor
