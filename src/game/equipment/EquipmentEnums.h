// The kinds and parts of equipment, and what can be done with it.
#pragma once

#include <cstdint>

namespace vextor {

/// The two kinds of equipment.
enum EquipType : int32_t {
  EQUIPTYPE_NONE = 0,
  EQUIPTYPE_ARMOR = 1,
  EQUIPTYPE_ACCESSORY = 2,
  EQUIPTYPE_MAX = 3,
};

/// Where a piece of armour is worn.
enum EquipArmorPart : int32_t {
  ARMORPART_NONE = 0,
  ARMORPART_HEAD = 1,
  ARMORPART_SHOULDER = 2,
  ARMORPART_CLOTHES = 3,
  ARMORPART_TROUSERS = 4,
  ARMORPART_GLOVE = 5,
  ARMORPART_SHOE = 6,
  ARMORPART_MAX = 7,
};

/// Where an accessory is worn.
enum EquipAccessoryPart : int32_t {
  ACCESSORYPART_NONE = 0,
  ACCESSORYPART_FIRST = 1,
  ACCESSORYPART_MAX = 2,
};

/// The places that an attribute can have on a piece.
enum EquipAttrType : int32_t {
  EATTRTYPE_MAIN = 1,
  EATTRTYPE_MAINATTR = 2,
  EATTRTYPE_AFFIXATTR = 3,
  EATTRTYPE_SUBATTR = 4,
  EATTRTYPE_SUBATTRLEVELUP = 5,
};

/// The operations on a piece. No message carries them.
enum EquipOpt : int32_t {
  EQUIPOPT_NONE = 0,
  EQUIPOPT_EQUIP = 1,
  EQUIPOPT_UNEQUIP = 2,
  EQUIPOPT_LEVELUP = 3,
  EQUIPOPT_SELL = 4,
};

/// What becomes of a fed hero's equipment. Messages use OptEquipType, which has the same numbers.
enum FeedHeroesOptEquipType : int32_t {
  FHOET_DESTORY = 1,
  FHOET_UNEQUIP = 2,
};

}  // namespace vextor
