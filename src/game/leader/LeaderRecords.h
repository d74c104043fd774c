// A leader as the server keeps it.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/hero/HeroRecords.h"

namespace vextor {

/// One of the player's leaders, with its artifact ("fabao").
struct LeaderInfo {
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> config_id;  // a row of the hero table and of the leader table
  Optional<3, int64_t> guid;
  Optional<4, HeroAttr> attr;
  Optional<5, int32_t> level;
  Optional<6, int64_t> exp;  // within the current level
  Optional<7, int32_t> faction;
  Optional<8, int32_t> fabao_id;  // with fabao_level it selects a LeaderFabaoProperty row
  Optional<9, int32_t> fabao_level;
  Optional<10, int64_t> fabao_exp;
  Optional<11, int32_t> attrivutes;         // points not yet assigned
  Repeated<12, int32_t> attrivutes_levels;  // points assigned, by AttributesAdjustEnum
  Repeated<13, int32_t> talents;            // the talent row that each artifact slot has reached
  Repeated<14, int32_t> skills;             // equipped, by slot; 0 for an empty one
  Repeated<15, int32_t> skilllist;          // all that it has learnt
  Optional<16, int32_t> ismain;             // 1 for the main leader
  Optional<18, int32_t> fashion_id;         // its skin
  Undeclared undeclared;
};

}  // namespace vextor
