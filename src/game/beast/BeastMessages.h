// Developing a guardian beast: its level, its equipment slots and its cores.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/beast/BeastEnums.h"
#include "game/beast/BeastRecords.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

/// Feeds the player's beast experience (item 23000000) to a beast.
struct GameMessage_CGAddGodBeastExp {
  static constexpr GameMessageDefine messageId{1777};
  static constexpr bool spends = true;
  Optional<1, int64_t> godbeastguid;
  Undeclared undeclared;
};

/// The beast has grown.
struct GameMessage_GCAddGodBeastExpRET {
  static constexpr GameMessageDefine messageId{1778};
  Optional<1, int32_t> result;
  Optional<2, HeroAttrInfo> heroattrinfo;  // only its beasts count
  Optional<3, int32_t> unlockcoreslot;     // position of a core unlocked; 0 for none
  Undeclared undeclared;
};

/// Raises the beast or one of its slots by a level.
struct GameMessage_CGGodBeastLevelUp {
  static constexpr GameMessageDefine messageId{1481};
  static constexpr bool spends = true;
  Optional<1, int64_t> godbeastguid;
  Optional<2, int32_t> equipslot;  // GodBeastEquipSlot
  Undeclared undeclared;
};

/// The level is gained.
struct GameMessage_GCGodBeastLevelUpRET {
  static constexpr GameMessageDefine messageId{1482};
  Optional<1, int32_t> result;
  Optional<2, int64_t> godbeastguid;
  Optional<3, int32_t> equipslot;
  Optional<4, GodBeastInfo> info;
  Repeated<5, itemInfo> items;          // new totals
  Optional<6, int64_t> curgold;         // the gold left
  Optional<7, int32_t> corelvlupslot;   // position of a core that rose with it; 0 for none
  Optional<8, int32_t> newcorelvl;      // that core's level
  Optional<9, int32_t> unlockcoreslot;  // position of a core unlocked; 0 for none
  Undeclared undeclared;
};

/// Raises all slots as far as the materials go.
struct GameMessage_CGOneKeyGodBeastEquipLevelUp {
  static constexpr GameMessageDefine messageId{1779};
  static constexpr bool spends = true;
  Optional<1, int64_t> godbeastguid;
  Undeclared undeclared;
};

/// The beast with its slots raised.
struct GameMessage_GCOneKeyGodBeastEquipLevelUpRET {
  static constexpr GameMessageDefine messageId{1780};
  Optional<1, int32_t> result;
  Optional<4, GodBeastInfo> info;
  Repeated<5, itemInfo> items;  // new totals
  Undeclared undeclared;
};

/// Makes another unlocked core the active one.
struct GameMessage_CGSelectCore {
  static constexpr GameMessageDefine messageId{1485};
  Optional<1, int64_t> godbeastguid;
  Optional<2, int32_t> coreid;  // its position, from 1
  Undeclared undeclared;
};

/// The beast with its new core.
struct GameMessage_GCSelectCoreRET {
  static constexpr GameMessageDefine messageId{1486};
  Optional<1, int32_t> result;
  Optional<2, int64_t> godbeastguid;
  Optional<3, GodBeastInfo> info;
  Undeclared undeclared;
};

/// Makes beast materials out of lesser ones.
struct GameMessage_CGGodBeastMaterialCombine {
  static constexpr GameMessageDefine messageId{1483};
  static constexpr bool spends = true;
  Optional<1, int32_t> combinetype;  // a row of the beast-material table
  Optional<2, int32_t> combinenum;   // how many times
  Undeclared undeclared;
};

/// The new totals of the materials.
struct GameMessage_GCGodBeastMaterialCombineRET {
  static constexpr GameMessageDefine messageId{1484};
  Optional<1, int32_t> result;
  Optional<2, int32_t> combinetype;
  Repeated<3, itemInfo> items;
  Undeclared undeclared;
};

MessageFamily BeastMessages();

}  // namespace vextor
