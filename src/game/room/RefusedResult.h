// A result that the server refuses would leave the player on the battlefield for ever.
#pragma once

#include "framework/Client.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleRoom.h"

namespace vextor {

/// Shows the server's error; in a battle of that kind, after leading back to the city. A result that has arrived stays.
inline void OnResultRefused(ModType kind, int32_t result) {
  if (!BattleRoom::InBattle(kind)) return ShowError(result);
  if (!BattleRoom::Instance().hasVerdict) BattleManager::Instance().AbandonWithoutResult(result);
}

}  // namespace vextor
