// What teams add to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/network/Send.h"
#include "game/Game.h"
#include "game/player/FetchChain.h"
#include "game/team/ServerTeamData.h"
#include "game/team/TeamMessages.h"

namespace vextor {

void AddTeam(Client& client) {
  client.Messages(TeamMessages());

  OnFetched<GameMessage_GCFetchTeamRet>(client, ServerDataType::TeamData,
                                        [](auto& reply) { Mirror().teamData->InitDataFromServer(reply); });

  client.Export<ServerTeamData>()
      .Members<&ServerTeamData::GetTeamInfoByTag, &ServerTeamData::GetServerTeamInfoByTag, &ServerTeamData::UpdateTeam,
               &ServerTeamData::UpdateServerTeam, &ServerTeamData::AddTeam, &ServerTeamData::UpdateMainTeamTag,
               &ServerTeamData::GetOneTeamLeaderConfigID, &ServerTeamData::FirstTimeChangeOneTeamName,
               &ServerTeamData::GetSecreAreaTeamInfo, &ServerTeamData::IsNullSecretAreaTempTeam,
               &ServerTeamData::curTeamTag, &ServerTeamData::blessTeamInfo>();
  client.Export<ServerDataManager>()
      .Members<&ServerDataManager::teamData>()
      .Function("SendSetMainTeamTag",
                [](ServerDataManager&, int tag) { Send(GameMessage_CGSetMainTeamTag{.tag = tag}); })
      .Function("SendSubmitTeam",
                [](ServerDataManager&, const TeamInfo& team) { Send(GameMessage_CGSubmitTeam{.team_info = team}); });
}

}  // namespace vextor
