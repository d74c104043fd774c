// What heroes add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/hero/HeroMessages.h"

namespace vextor {

void AddHero(Client& client) { client.Messages(HeroMessages()); }

}  // namespace vextor
