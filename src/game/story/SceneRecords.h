// What the fights of all modes against the computer leave behind.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

/// Where the player stands with one level ("scene").
struct SceneInfo {
  Optional<1, int64_t> config_id;    // a row of the level table
  Optional<2, int32_t> scene_state;  // SceneStateEnum
  Optional<3, int32_t> box_state;    // BoxStatus of the box for passing it
  Optional<4, int32_t> finish_mod;   // InstanceFinishMod
  Optional<5, int32_t> star;
  Undeclared undeclared;
};

/// The outcome of a fight and what it brought.
struct SceneRewardInfo {
  Optional<1, int32_t> succeed;  // BattleResult: 0 is a win
  Optional<2, rewardsdata> rewards;
  Optional<3, HeroAttrInfo> heroattrinfo;
  Undeclared undeclared;
};

}  // namespace vextor
