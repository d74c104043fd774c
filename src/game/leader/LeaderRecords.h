// The protocol's records of leader.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/hero/HeroRecords.h"

namespace vextor {

struct LeaderInfo {
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> config_id;
  Optional<3, int64_t> guid;
  Optional<4, HeroAttr> attr;
  Optional<5, int32_t> level;
  Optional<6, int64_t> exp;
  Optional<7, int32_t> faction;
  Optional<8, int32_t> fabao_id;
  Optional<9, int32_t> fabao_level;
  Optional<10, int64_t> fabao_exp;
  Optional<11, int32_t> attrivutes;
  Repeated<12, int32_t> attrivutes_levels;
  Repeated<13, int32_t> talents;
  Repeated<14, int32_t> skills;
  Repeated<15, int32_t> skilllist;
  Optional<16, int32_t> ismain;
  Optional<18, int32_t> fashion_id;
  Undeclared undeclared;
};

}  // namespace vextor
