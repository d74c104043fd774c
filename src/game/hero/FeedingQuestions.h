// What the player is asked before heroes are used up.
#pragma once

#include "game/common/WarningCalls.h"

namespace vextor {

class NormalHero;

/// Of HeroEquiReplaceWindow.
struct WarningHeroEquiReplaceWindowArg {
  std::vector<std::shared_ptr<NormalHero>> deveHeros;
  bool isEquip = true;    ///< they wear equipment; if not, they are rare
  std::string num = "0";  ///< the gold that it costs to take it all off, in decimal
  WarningCalls calls;
};

/// Asks about the rare ones among them.
void ShowHeroRareWarning(const std::vector<std::shared_ptr<NormalHero>>& feedHeros, WarningCalls calls);

/// Asks about those that wear equipment.
void ShowHeroEquiReplaceWarning(const std::vector<std::shared_ptr<NormalHero>>& feedHeros, WarningCalls calls);

}  // namespace vextor
