// What only the game master's console may ask of the server.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/equipment/EquipmentRecords.h"

namespace vextor {

/// One command line.
struct GameMessage_CGgmCmd {
  static constexpr GameMessageDefine messageId{1055};
  Optional<1, std::string> cmd;  // the name, then each argument after a colon: "additem:15000000:500"
  Undeclared undeclared;
};

/// Whether the command was carried out. Nobody listens.
struct GameMessage_GCgmCmdRET {
  static constexpr GameMessageDefine messageId{1056};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Would conjure up equipment. The client never sends it.
struct GameMessage_CGTestCreateEquip {
  static constexpr GameMessageDefine messageId{1535};
  Optional<1, int32_t> equipid;
  Optional<2, int32_t> num;
  Undeclared undeclared;
};

/// The pieces conjured up.
struct GameMessage_GCTestCreateEquipRET {
  static constexpr GameMessageDefine messageId{1536};
  Optional<1, int32_t> result;
  Repeated<2, equipInfo> equiplist;
  Undeclared undeclared;
};

MessageFamily DebugMessages();

}  // namespace vextor
