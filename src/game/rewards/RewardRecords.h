// What the server gives: the rewards that close nearly every successful request.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/beast/BeastRecords.h"
#include "game/hero/HeroRecords.h"
#include "game/leader/LeaderRecords.h"

namespace vextor {

/// A unit's experience and level before and after.
struct expChange {
  Optional<1, int64_t> heroguid;  // of a leader, hero or guardian beast
  Optional<2, int64_t> expold;
  Optional<3, int64_t> expnew;
  Optional<4, int32_t> lvold;
  Optional<5, int32_t> lvnew;
  Undeclared undeclared;
};

/// One batch of rewards.
struct rewardsInfo {
  Repeated<1, itemInfo> items;  // amounts gained; currencies are only shown from here
  Repeated<2, expChange> exp;
  Repeated<3, HeroInfo> heroes;
  Repeated<4, GodBeastInfo> godbeasts;  // gained or changed
  Repeated<5, LeaderInfo> leaders;
  Undeclared undeclared;
};

/// All the rewards of one reply.
struct rewardsdata {
  Optional<1, rewardsInfo> normal;
  Optional<2, rewardsInfo> extra;  // shown apart by the result windows
  Undeclared undeclared;
};

/// Units that have changed, each as it is now.
struct HeroAttrInfo {
  Repeated<1, HeroInfo> heroes;
  Repeated<2, GodBeastInfo> godbeasts;
  Repeated<3, LeaderInfo> leaders;
  Undeclared undeclared;
};

}  // namespace vextor
