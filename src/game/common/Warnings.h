// The warnings that belong to one subject and are raised by many, with the records that their popups are opened with.
// The plain ones are the window manager's.
#pragma once

#include <memory>

#include "framework/windows/WarningWindowArg.h"

namespace vextor {

/// What the player's answer leads to; each may be left out.
struct WarningCalls {
  Action confirmCall;
  Action cancelCall;
  Action defaultCall;  ///< there was nothing to warn of; for a full bag: go on all the same
};

struct WarningHeroEquiBagExtendWindowArg {
  int bagType = 0;  ///< 1 heroes, 2 equipment
  WarningCalls calls;
};
void ShowHeroEquiBagExtendWarning(int bagType, WarningCalls calls);

struct WarningGoToShopWindowArg {
  int itemID = 0;
};
void ShowQuickGoToShopWarning(int itemId);

/// Asks with which of two currencies the secret shop's offer is paid.
void CheckSecretBuyCurrency();

/// The battle that the player is about to leave.
struct BattleQuit {
  bool inBattle = false;  ///< by the battle screen's own button
  int configId = 0;       ///< the level whose star conditions are shown, if any
};
struct BattleWarningWindowArg {
  std::string text;
  Action confirmCall;
  Action cancelCall;
  BattleQuit battleQuit;
};
void ShowBattleWarning(BattleWarningWindowArg args);

/// A question of the story.
struct PlotWarningWindowArg {
  std::string tip;
  Action confirmCall;
  Action cancelCall;
};

struct PromptWindowArgs {
  std::string text;
};

/// A banner with the text of that key, filled with `msgs`.
void ShowPromptByDesId(std::string_view key, const std::vector<std::string>& msgs = {});

}  // namespace vextor
