// What tutorials add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/tutorial/TutorialMessages.h"

namespace vextor {

void AddTutorial(Client& client) { client.Messages(TutorialMessages()); }

}  // namespace vextor
