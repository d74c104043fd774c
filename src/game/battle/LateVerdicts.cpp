#include "game/battle/LateVerdicts.h"

#include "framework/Client.h"
#include "game/battle/BattleRoom.h"

namespace vextor {

LateVerdicts::LateVerdicts() {
  for (const LateVerdict& row : Client::Instance().Recipes<LateVerdictRows>()) {
    life.Keep(RegisterEvent(row.event, [&row](const EventArgs& verdict) {
      if (!BattleRoom::InBattle(row.battle)) row.takeEarnings(verdict);
    }));
  }
}

}  // namespace vextor
