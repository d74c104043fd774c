// What guilds add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/guild/GuildDutyMessages.h"
#include "game/guild/GuildMessages.h"
#include "game/guild/GuildTables.h"

namespace vextor {

void AddGuild(Client& client) {
  client.Table<GuildDataSet>();
  client.Table<GuildDutyDataSet>();

  client.Messages(GuildMessages());
  client.Messages(GuildDutyMessages());
}

}  // namespace vextor
