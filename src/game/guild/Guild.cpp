// What guilds add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/guild/GuildDutyMessages.h"
#include "game/guild/GuildMessages.h"
#include "game/guild/GuildTables.h"
#include "game/player/FetchChain.h"

namespace vextor {
namespace {

void OnGCGuildInfoRET(const GameMessage_GCGuildInfoRET& reply) {
  FetchChain& chain = *Mirror().fetchChain;
  if (reply.result != 0 && reply.result != reply.inNoGuild)
    return chain.OnRefused(ServerDataType::GuildData, reply.result);
  Mirror().Keep(reply);
  chain.OnFetchData(ServerDataType::GuildData);
  PostEvent(reply.result == 0 ? MessageDefine::OnAskGuildInfoRet : MessageDefine::OnAskLeaveGuildRET);
}

}  // namespace

void AddGuild(Client& client) {
  client.Table<GuildDataSet>();
  client.Table<GuildDutyDataSet>();

  client.Messages(GuildMessages());
  client.Messages(GuildDutyMessages());

  client.OnAnyResult<GameMessage_GCGuildInfoRET>(OnGCGuildInfoRET);
}

}  // namespace vextor
