// What story levels and instances add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/story/InstanceMessages.h"
#include "game/story/PlotMessages.h"
#include "game/story/StoryMessages.h"

namespace vextor {

void AddStory(Client& client) {
  client.Messages(StoryMessages());
  client.Messages(InstanceMessages());
  client.Messages(PlotMessages());
}

}  // namespace vextor
