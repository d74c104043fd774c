// Asks before heroes are used up who are rare, or who wear equipment.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/hero/FeedingQuestions.h"

namespace vextor {

class HeroEquiReplaceWindow : public EnforceWindowOf<WarningHeroEquiReplaceWindowArg> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
};

}  // namespace vextor
