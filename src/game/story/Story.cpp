// What story levels and instances add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/story/InstanceMessages.h"
#include "game/story/InstanceTables.h"
#include "game/story/LevelTables.h"
#include "game/story/PlotMessages.h"
#include "game/story/PlotTables.h"
#include "game/story/StoryMessages.h"
#include "game/story/StoryTables.h"

namespace vextor {

void AddStory(Client& client) {
  client.Table<LevelDataSet>();
  client.Table<StoryDataSet>();
  client.Table<PlotDataSet>();
  client.Table<ChallengeInstanceDataSet>();
  client.Table<SearchGodsDataSet>();

  client.Messages(StoryMessages());
  client.Messages(InstanceMessages());
  client.Messages(PlotMessages());
}

}  // namespace vextor
