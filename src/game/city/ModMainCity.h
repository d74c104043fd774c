// The mode of all screens outside battles. It decides which page comes first, and recovers after a reconnection.
#pragma once

#include "framework/modes/IMod.h"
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

class ModMainCity : public IMod {
 public:
  void Init(const EventArgs& args) override;

  static void PlayMainCityMusic();

 private:
  void LoadUI(const EventArgs& args);
  void OnReconnect();
};

}  // namespace vextor
