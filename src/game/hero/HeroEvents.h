// What the heroes' windows are given.
#pragma once

#include "game/hero/HeroEnums.h"

namespace vextor {

/// Opens the pictures of the heroes of one rarity.
struct HeroQualityArgs {
  HeroQuality heroQuality = HQ_NONE;
};

}  // namespace vextor
