// The protocol's records of equipment.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

struct equipAttr {
  Optional<1, int32_t> id;
  Optional<2, int32_t> propertytype;
  Optional<3, int32_t> addtype;
  Optional<4, int32_t> value;
  Undeclared undeclared;
};

struct equipInfo {
  Optional<1, int32_t> id;
  Optional<2, int64_t> guid;
  Optional<5, equipAttr> main_attr;
  Optional<6, equipAttr> affix_attr;
  Repeated<7, equipAttr> sub_attr;
  Optional<8, int64_t> equip_hero_guid;
  Optional<9, int32_t> star;
  Optional<10, int32_t> level;
  Optional<11, int32_t> quality;
  Optional<12, int32_t> exp;
  Undeclared undeclared;
};

struct suitAttr {
  Optional<1, int32_t> id;
  Optional<2, int32_t> propertytype;
  Optional<3, int32_t> addtype;
  Optional<4, int32_t> value;
  Optional<5, int32_t> skillid;
  Optional<6, int32_t> count;
  Optional<7, int32_t> skillnum;
  Undeclared undeclared;
};

}  // namespace vextor
