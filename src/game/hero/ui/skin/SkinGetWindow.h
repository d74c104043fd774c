// Celebrates a skin that the player has just gained, or tells what a second copy has become.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/hero/HeroEvents.h"
#include "game/unit/ui/HeroStand.h"

namespace vextor {

class SkinGetWindow : public EnforceWindowOf<SkinGetArgs> {
  void OnInit() override;
  void Refresh() override;

  HeroStand stand_;
};

}  // namespace vextor
