// A result that the server refuses would leave the player on the battlefield for ever.
#pragma once

#include "framework/Client.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleRoom.h"

namespace vextor {

/// Shows the server's error; in a battle that the player is not leaving already, after leading back to the city. A
/// result that has arrived stays.
inline void OnResultRefused(int32_t result) {
  const BattleRoom* room = BattleRoom::Find();
  if (!room || room->isLeft) return ShowError(result);
  if (!room->hasVerdict) BattleManager::Instance().AbandonWithoutResult(result);
}

}  // namespace vextor
