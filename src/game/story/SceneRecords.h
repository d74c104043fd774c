// The protocol's records of story.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/RewardRecords.h"

namespace vextor {

struct SceneInfo {
  Optional<1, int64_t> config_id;
  Optional<2, int32_t> scene_state;
  Optional<3, int32_t> box_state;
  Optional<4, int32_t> finish_mod;
  Optional<5, int32_t> star;
  Undeclared undeclared;
};

struct SceneRewardInfo {
  Optional<1, int32_t> succeed;
  Optional<2, rewardsdata> rewards;
  Optional<3, HeroAttrInfo> heroattrinfo;
  Undeclared undeclared;
};

}  // namespace vextor
