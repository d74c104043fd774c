// The protocol's records of bag.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/beast/BeastRecords.h"
#include "game/hero/HeroRecords.h"
#include "game/leader/LeaderRecords.h"

namespace vextor {

struct expChange {
  Optional<1, int64_t> heroguid;
  Optional<2, int64_t> expold;
  Optional<3, int64_t> expnew;
  Optional<4, int32_t> lvold;
  Optional<5, int32_t> lvnew;
  Undeclared undeclared;
};

struct HeroAttrInfo {
  Repeated<1, HeroInfo> heroes;
  Repeated<2, GodBeastInfo> godbeasts;
  Repeated<3, LeaderInfo> leaders;
  Undeclared undeclared;
};

struct rewardsInfo {
  Repeated<1, itemInfo> items;
  Repeated<2, expChange> exp;
  Repeated<3, HeroInfo> heroes;
  Repeated<4, GodBeastInfo> godbeasts;
  Repeated<5, LeaderInfo> leaders;
  Undeclared undeclared;
};

struct rewardsdata {
  Optional<1, rewardsInfo> normal;
  Optional<2, rewardsInfo> extra;
  Undeclared undeclared;
};

}  // namespace vextor
