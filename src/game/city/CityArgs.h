// What the city's mode is entered with: the page or popup that comes first.
#pragma once

#include "framework/windows/PageWindow.h"

namespace vextor {

/// How a result screen leads back to the city and to the page that was left for the battle.
struct StoryFightEndArgs {
  FightEndParam end = FightEndParam::WIN;
  WindowPage windowPage = WindowPage::Null;  ///< for ENTER_OTHERSYS
  EnforceWindowPage enforceWindowPage = EnforceWindowPage::Null;
  std::string paramJumpStr;  ///< for PARAMJUMP
};

/// How a result screen leads straight into another part of the game.
struct FightEndToSystemArgs {
  FightEndParam end = FightEndParam::WIN;
  WindowPage windowPage = WindowPage::Null;                       ///< for AGAIN ...
  EnforceWindowPage enforceWindowPage = EnforceWindowPage::Null;  ///< ... unless there is a popup
  EventArgs stagegMsg;  ///< of a test battle, for the page in place of the level
  int levelId = 0;
  std::string paramJumpStr;  ///< for PARAMJUMP
};

}  // namespace vextor
