// The messages of equipment.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/bag/RewardRecords.h"
#include "game/equipment/EquipmentEnums.h"
#include "game/equipment/EquipmentRecords.h"
#include "game/hero/HeroRecords.h"

namespace vextor {

struct GameMessage_CGEquipEquip {
  static constexpr GameMessageDefine messageId{1511};
  Optional<1, int64_t> equip_guid;
  Optional<2, int64_t> hero_guid;
  Optional<3, int32_t> optequiptype;
  Undeclared undeclared;
};

struct GameMessage_GCEquipEquipRET {
  static constexpr GameMessageDefine messageId{1512};
  Optional<1, int32_t> result;
  Optional<2, equipInfo> optequip;
  Optional<3, equipInfo> impactequip;
  Optional<4, HeroInfo> hero;
  Optional<5, int32_t> optequiptype;
  Undeclared undeclared;
};

struct GameMessage_CGUnEquipEquip {
  static constexpr GameMessageDefine messageId{1513};
  Optional<1, int64_t> equip_guid;
  Optional<2, int64_t> hero_guid;
  Undeclared undeclared;
};

struct GameMessage_GCUnEquipEquipRET {
  static constexpr GameMessageDefine messageId{1514};
  Optional<1, int32_t> result;
  Optional<2, equipInfo> optequip;
  Optional<3, HeroInfo> hero;
  Undeclared undeclared;
};

struct FeedEquip {
  Optional<2, int32_t> id;
  Optional<3, int32_t> num;
  Undeclared undeclared;
};

struct GameMessage_CGLevelUpEquip {
  static constexpr GameMessageDefine messageId{1515};
  Optional<1, int64_t> equip_guid;
  Repeated<2, int64_t> feedequips;
  Repeated<3, FeedEquip> feeditems;
  Undeclared undeclared;
};

struct GameMessage_GCLevelUpEquipRET {
  static constexpr GameMessageDefine messageId{1516};
  Optional<1, int32_t> result;
  Optional<2, equipInfo> optequip;
  Optional<3, HeroInfo> hero;
  Repeated<4, itemInfo> items;
  Repeated<5, equipInfo> impactequip;
  Undeclared undeclared;
};

struct GameMessage_CGSellEquip {
  static constexpr GameMessageDefine messageId{1517};
  Repeated<1, int64_t> equip_guid;
  Undeclared undeclared;
};

struct GameMessage_GCSellEquipRET {
  static constexpr GameMessageDefine messageId{1518};
  Optional<1, int32_t> result;
  Repeated<2, equipInfo> optequip;
  Optional<3, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGExtendEquipBag {
  static constexpr GameMessageDefine messageId{1527};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_GCExtendEquipBagRET {
  static constexpr GameMessageDefine messageId{1528};
  Optional<1, int32_t> result;
  Optional<2, int32_t> bagnum;
  Undeclared undeclared;
};

MessageFamily EquipmentMessages();

}  // namespace vextor
