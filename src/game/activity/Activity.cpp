// What activities add to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/script/ScriptedWindows.h"
#include "game/Game.h"
#include "game/account/AccountMessages.h"
#include "game/activity/ActivityMessages.h"
#include "game/activity/ActivityTables.h"
#include "game/activity/AnnouncementClientData.h"
#include "game/player/FetchChain.h"

namespace vextor {

void AddActivity(Client& client) {
  client.Table<ActivityDataSet>();
  client.Table<ActivityInstanceDataSet>();
  client.Table<AnnouncementDataSet>();

  client.Messages(ActivityMessages());

  KeepFetched<GameMessage_GCReqAnnouncementRET>(client, ServerDataType::AnnouncementData);
  KeepFetched<GameMessage_GCActivityInfoRET>(client, ServerDataType::ActivityData);

  AddLuaWindow(client, WindowPage::ActivityWindow);

  using Announcement = AnnouncementClientData;
  client.Export<Announcement>()
      .Members<&Announcement::annData, &Announcement::GetIsRead, &Announcement::SaveRead>()
      .Constructor<AnnouncementData>();
}

}  // namespace vextor
