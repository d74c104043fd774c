// What teams add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/player/FetchChain.h"
#include "game/team/ServerTeamData.h"
#include "game/team/TeamExports.h"
#include "game/team/TeamMessages.h"

namespace vextor {

void AddTeam(Client& client) {
  client.Messages(TeamMessages());

  OnFetched<GameMessage_GCFetchTeamRet>(client, ServerDataType::TeamData,
                                        [](auto& reply) { Mirror().teamData->InitDataFromServer(reply); });

  ExportTeam(client);
}

}  // namespace vextor
