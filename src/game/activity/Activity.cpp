// What activities add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/activity/ActivityMessages.h"
#include "game/activity/ActivityTables.h"

namespace vextor {

void AddActivity(Client& client) {
  client.Table<ActivityDataSet>();
  client.Table<ActivityInstanceDataSet>();
  client.Table<AnnouncementDataSet>();

  client.Messages(ActivityMessages());
}

}  // namespace vextor
