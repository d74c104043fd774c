// A guardian beast as the server keeps it.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/hero/HeroRecords.h"

namespace vextor {

/// One of the player's guardian beasts. A core is named by its position, from 1, in the table row's list of cores.
struct GodBeastInfo {
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> config_id;  // a row of the hero table and of the beast table
  Optional<3, int64_t> guid;
  Optional<4, int32_t> level;         // no equipment slot can rise above it
  Repeated<5, int32_t> core_levels;   // by position; 0 while locked
  Repeated<6, int32_t> equip_levels;  // of slots 1 to 3
  Optional<7, int32_t> select_core;   // position of the active core; 0 for none
  Optional<8, HeroAttr> attr;
  Optional<9, int32_t> faction;
  Optional<10, int64_t> exp;         // within the current level
  Optional<11, int32_t> fashion_id;  // its skin
  Undeclared undeclared;
};

}  // namespace vextor
