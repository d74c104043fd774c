// What battles add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/battle/BattleMessages.h"
#include "game/battle/ControlMessages.h"
#include "game/battle/DefinitionMessages.h"
#include "game/battle/SkillEventMessages.h"

namespace vextor {

void AddBattle(Client& client) {
  client.Messages(BattleMessages());
  client.Messages(ControlMessages());
  client.Messages(DefinitionMessages());
  client.Messages(SkillEventMessages());
}

}  // namespace vextor
