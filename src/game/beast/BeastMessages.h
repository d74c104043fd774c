// The messages of beast.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/bag/RewardRecords.h"
#include "game/beast/BeastEnums.h"
#include "game/beast/BeastRecords.h"

namespace vextor {

struct GameMessage_CGGodBeastLevelUp {
  static constexpr GameMessageDefine messageId{1481};
  Optional<1, int64_t> godbeastguid;
  Optional<2, int32_t> equipslot;
  Undeclared undeclared;
};

struct GameMessage_GCGodBeastLevelUpRET {
  static constexpr GameMessageDefine messageId{1482};
  Optional<1, int32_t> result;
  Optional<2, int64_t> godbeastguid;
  Optional<3, int32_t> equipslot;
  Optional<4, GodBeastInfo> info;
  Repeated<5, itemInfo> items;
  Optional<6, int64_t> curgold;
  Optional<7, int32_t> corelvlupslot;
  Optional<8, int32_t> newcorelvl;
  Optional<9, int32_t> unlockcoreslot;
  Undeclared undeclared;
};

struct GameMessage_CGGodBeastMaterialCombine {
  static constexpr GameMessageDefine messageId{1483};
  Optional<1, int32_t> combinetype;
  Optional<2, int32_t> combinenum;
  Undeclared undeclared;
};

struct GameMessage_GCGodBeastMaterialCombineRET {
  static constexpr GameMessageDefine messageId{1484};
  Optional<1, int32_t> result;
  Optional<2, int32_t> combinetype;
  Repeated<3, itemInfo> items;
  Undeclared undeclared;
};

struct GameMessage_CGSelectCore {
  static constexpr GameMessageDefine messageId{1485};
  Optional<1, int64_t> godbeastguid;
  Optional<2, int32_t> coreid;
  Undeclared undeclared;
};

struct GameMessage_GCSelectCoreRET {
  static constexpr GameMessageDefine messageId{1486};
  Optional<1, int32_t> result;
  Optional<2, int64_t> godbeastguid;
  Optional<3, GodBeastInfo> info;
  Undeclared undeclared;
};

struct GameMessage_CGAddGodBeastExp {
  static constexpr GameMessageDefine messageId{1777};
  Optional<1, int64_t> godbeastguid;
  Undeclared undeclared;
};

struct GameMessage_GCAddGodBeastExpRET {
  static constexpr GameMessageDefine messageId{1778};
  Optional<1, int32_t> result;
  Optional<2, HeroAttrInfo> heroattrinfo;
  Optional<3, int32_t> unlockcoreslot;
  Undeclared undeclared;
};

struct GameMessage_CGOneKeyGodBeastEquipLevelUp {
  static constexpr GameMessageDefine messageId{1779};
  Optional<1, int64_t> godbeastguid;
  Undeclared undeclared;
};

struct GameMessage_GCOneKeyGodBeastEquipLevelUpRET {
  static constexpr GameMessageDefine messageId{1780};
  Optional<1, int32_t> result;
  Optional<4, GodBeastInfo> info;
  Repeated<5, itemInfo> items;
  Undeclared undeclared;
};

MessageFamily BeastMessages();

}  // namespace vextor
