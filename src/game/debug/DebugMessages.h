// The messages of debug.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/equipment/EquipmentRecords.h"

namespace vextor {

struct GameMessage_CGgmCmd {
  static constexpr GameMessageDefine messageId{1055};
  Optional<1, std::string> cmd;
  Undeclared undeclared;
};

struct GameMessage_GCgmCmdRET {
  static constexpr GameMessageDefine messageId{1056};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGTestCreateEquip {
  static constexpr GameMessageDefine messageId{1535};
  Optional<1, int32_t> equipid;
  Optional<2, int32_t> num;
  Undeclared undeclared;
};

struct GameMessage_GCTestCreateEquipRET {
  static constexpr GameMessageDefine messageId{1536};
  Optional<1, int32_t> result;
  Repeated<2, equipInfo> equiplist;
  Undeclared undeclared;
};

MessageFamily DebugMessages();

}  // namespace vextor
