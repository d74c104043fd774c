// The clips that land a skill's acts.
#pragma once

#include "game/battle/clips/Clips.h"
#include "game/battle/field/Bullet.h"

namespace vextor {

struct AttackPlayable {
  void Start(const ClipContext& clip) const;

  AttackInfo attackInfo;
};

struct CreateBullet {
  void Start(const ClipContext& clip) const;

  int bulletID = 0;
  Vec3 offset;
  bool needAutoRotation = true;
  bool isMultBullet = false;
  bool isOnlyShowBullet = false;
  std::vector<int> checkWeatherBulletList;  ///< if it is one of these, a dead target ends the timeline instead
};

}  // namespace vextor
