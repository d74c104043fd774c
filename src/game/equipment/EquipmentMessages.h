// Wearing, strengthening and selling equipment.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/equipment/EquipmentEnums.h"
#include "game/equipment/EquipmentRecords.h"
#include "game/hero/HeroRecords.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

/// Puts a piece on a hero.
struct GameMessage_CGEquipEquip {
  static constexpr GameMessageDefine messageId{1511};
  static constexpr bool spends = true;
  Optional<1, int64_t> equip_guid;
  Optional<2, int64_t> hero_guid;
  Optional<3, int32_t> optequiptype;  // OptEquipType, for the piece worn there now
  Undeclared undeclared;
};

/// The piece is worn.
struct GameMessage_GCEquipEquipRET {
  static constexpr GameMessageDefine messageId{1512};
  Optional<1, int32_t> result;
  Optional<2, equipInfo> optequip;     // the piece put on
  Optional<3, equipInfo> impactequip;  // the piece that it displaced, if any
  Optional<4, HeroInfo> hero;
  Optional<5, int32_t> optequiptype;  // OptEquipType: what became of that one
  Undeclared undeclared;
};

/// Takes a piece off its hero.
struct GameMessage_CGUnEquipEquip {
  static constexpr GameMessageDefine messageId{1513};
  static constexpr bool spends = true;
  Optional<1, int64_t> equip_guid;
  Optional<2, int64_t> hero_guid;
  Undeclared undeclared;
};

/// The piece and its former wearer, as they are now.
struct GameMessage_GCUnEquipEquipRET {
  static constexpr GameMessageDefine messageId{1514};
  Optional<1, int32_t> result;
  Optional<2, equipInfo> optequip;
  Optional<3, HeroInfo> hero;
  Undeclared undeclared;
};

/// A strengthening material and how much of it is fed.
struct FeedEquip {
  Optional<2, int32_t> id;  // item id
  Optional<3, int32_t> num;
  Undeclared undeclared;
};

/// Strengthens a piece by feeding it, or, with both lists empty, by one attempt paid in gold.
struct GameMessage_CGLevelUpEquip {
  static constexpr GameMessageDefine messageId{1515};
  static constexpr bool spends = true;
  Optional<1, int64_t> equip_guid;
  Repeated<2, int64_t> feedequips;   // guids, each once
  Repeated<3, FeedEquip> feeditems;  // one entry a material
  Undeclared undeclared;
};

/// The outcome of strengthening.
struct GameMessage_GCLevelUpEquipRET {
  static constexpr GameMessageDefine messageId{1516};
  Optional<1, int32_t> result;
  Optional<2, equipInfo> optequip;     // absent: the attempt failed
  Optional<3, HeroInfo> hero;          // its wearer
  Repeated<4, itemInfo> items;         // new totals of the materials
  Repeated<5, equipInfo> impactequip;  // the pieces consumed
  Undeclared undeclared;
};

/// Sells pieces.
struct GameMessage_CGSellEquip {
  static constexpr GameMessageDefine messageId{1517};
  static constexpr bool spends = true;
  Repeated<1, int64_t> equip_guid;
  Undeclared undeclared;
};

/// The pieces sold and what they fetched.
struct GameMessage_GCSellEquipRET {
  static constexpr GameMessageDefine messageId{1518};
  Optional<1, int32_t> result;
  Repeated<2, equipInfo> optequip;
  Optional<3, rewardsdata> rewards;
  Undeclared undeclared;
};

/// Buys one more extension of the equipment bag.
struct GameMessage_CGExtendEquipBag {
  static constexpr GameMessageDefine messageId{1527};
  static constexpr bool spends = true;
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// The bag is larger.
struct GameMessage_GCExtendEquipBagRET {
  static constexpr GameMessageDefine messageId{1528};
  Optional<1, int32_t> result;
  Optional<2, int32_t> bagnum;  // extensions bought so far
  Undeclared undeclared;
};

MessageFamily EquipmentMessages();

}  // namespace vextor
