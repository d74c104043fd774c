// The protocol's records of beast.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/hero/HeroRecords.h"

namespace vextor {

struct GodBeastInfo {
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> config_id;
  Optional<3, int64_t> guid;
  Optional<4, int32_t> level;
  Repeated<5, int32_t> core_levels;
  Repeated<6, int32_t> equip_levels;
  Optional<7, int32_t> select_core;
  Optional<8, HeroAttr> attr;
  Optional<9, int32_t> faction;
  Optional<10, int64_t> exp;
  Optional<11, int32_t> fashion_id;
  Undeclared undeclared;
};

}  // namespace vextor
