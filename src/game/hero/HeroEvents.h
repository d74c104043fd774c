// What the heroes' windows are given.
#pragma once

#include "game/hero/HeroEnums.h"

namespace vextor {

/// Opens the pictures of the heroes of one rarity.
struct HeroQualityArgs {
  HeroQuality heroQuality = HQ_NONE;
};

/// Opens the popup of a skin that has just been gained.
struct SkinGetArgs {
  int fasionID = 0;
  bool isSell = false;  ///< the player had it already, and it was converted
};

}  // namespace vextor
