// Pieces of equipment and what they add to a hero.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

/// One attribute of a piece.
struct equipAttr {
  Optional<1, int32_t> id;            // of an affix: its EquipAffixAttrData row; 0 for none
  Optional<2, int32_t> propertytype;  // AttributesTypeEnum
  Optional<3, int32_t> addtype;       // AttributesAddType
  Optional<4, int32_t> value;
  Undeclared undeclared;
};

/// One piece of equipment.
struct equipInfo {
  Optional<1, int32_t> id;  // an EquipCardData row
  Optional<2, int64_t> guid;
  Optional<5, equipAttr> main_attr;
  Optional<6, equipAttr> affix_attr;     // heads the piece's name
  Repeated<7, equipAttr> sub_attr;       // two of a kind add up
  Optional<8, int64_t> equip_hero_guid;  // who wears it; 0 while it lies in the bag
  Optional<9, int32_t> star;             // 1 to 6
  Optional<10, int32_t> level;           // 0 to "equip_max_level"
  Optional<11, int32_t> quality;         // 1 to 4
  Optional<12, int32_t> exp;             // towards the next level
  Undeclared undeclared;
};

/// A bonus that a hero has for wearing pieces of one set.
struct suitAttr {
  Optional<1, int32_t> id;            // an EquipSuitData row
  Optional<2, int32_t> propertytype;  // AttributesTypeEnum
  Optional<3, int32_t> addtype;       // AttributesAddType
  Optional<4, int32_t> value;
  Optional<5, int32_t> skillid;   // the passive skill granted; 0 for none
  Optional<6, int32_t> count;     // pieces needed
  Optional<7, int32_t> skillnum;  // how many times the skill is granted
  Undeclared undeclared;
};

}  // namespace vextor
