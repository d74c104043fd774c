// The ways out of a battle: giving up, and the result of a duel. Verdicts.h has the other results.
#pragma once

#include <map>

#include "engine/Signal.h"
#include "engine/Single.h"
#include "engine/time/Lifetime.h"
#include "framework/modes/IMod.h"
#include "framework/windows/WindowPage.h"
#include "game/battle/BattleEndArgs.h"
#include "game/pvp/PvpMessages.h"

namespace vextor {

/// What it cost to enter the battle; the result screens show it.
struct InBattleCost {
  /// What whoever loses or gives up gets back: all but one point of the stamina, and the item.
  std::vector<itemInfo> GivenBack() const;

  int phy = 0;  ///< stamina
  int itemId = 0;
};

/// Which page offers an instance, by the type of its battle and the level, where that is known. The subjects' doors say
/// it: client.Recipes<InstancePages>().
struct InstancePages : std::map<ModType, std::function<WindowPage(const LevelInfoData*)>> {};

struct BattleExits : Single<BattleExits> {
  BattleExits() = default;

  InBattleCost inBattleCost;
  /// From which scripts want the instance fought again that has been entered last; Null for the page that offers it.
  WindowPage backuPageWindows = WindowPage::Null;
  Lifetime life;
};

inline void SetInBattleCost(int phy, int itemId) { BattleExits::Instance().inBattleCost = {phy, itemId}; }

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

/// Asks, with the text of that key, whether to give the battle up.
void LeaveBattle(std::string_view des, BattleQuit battleQuit);

/// Gives it up. A hero's trial ends as lost; the arena and real-time battles end with the server's answer.
void OnQuitButtonConfirm();

/// Tells the battle's room that the player has given up.
void SendLeaveBattleOnClearBattle();

/// Ends a test battle at the end of this frame.
void EndResule(bool isWin);

/// Of PVPBattleEndWindow.
struct PVPBattleEndArg {
  bool result = false;  ///< the player has won
  // A duel with a friend has neither.
  std::optional<rewardsInfo> endRwards;
  std::optional<GameMessage_GCPVPFightResultRET> resultAllMsg;
};

/// Outside a battle mode, on the way out of it, and for a verdict that is told twice, it does nothing.
void OnBattlePVPEndResult(bool isWin, const std::optional<rewardsInfo>& rewards,
                          const std::optional<GameMessage_GCPVPFightResultRET>& resultAllMsg);

}  // namespace vextor
