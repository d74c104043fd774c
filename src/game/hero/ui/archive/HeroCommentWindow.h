// The popup with advice on a hero, and what other players say of it.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/hero/HeroWindowArgs.h"

namespace vextor {

class HeroCommentWindow : public EnforceWindowOf<HeroStrategyArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
};

}  // namespace vextor
