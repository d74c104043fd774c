// The layout of a battlefield.
#pragma once

namespace vextor {

struct ConstValue {
  static constexpr int avatarLayer = 0;     ///< the fighters' layers count downwards from here
  static constexpr int totalAvatarNum = 6;  ///< positions of one side; those below it are on the left
};

}  // namespace vextor
