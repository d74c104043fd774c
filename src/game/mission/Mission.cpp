// What missions add to the client.
#include "framework/Client.h"
#include "framework/windows/NoticeNodes.h"
#include "game/Game.h"
#include "game/mission/MissionMessages.h"
#include "game/mission/MissionTables.h"
#include "game/player/FetchChain.h"

namespace vextor {

void AddMission(Client& client) {
  client.Table<MissionDataSet>();

  client.Messages(MissionMessages());

  KeepFetched<GameMessage_GCMissionDataRET>(client, ServerDataType::MissionData);

  client.NoticeNodes(NoticeEnum::LDotGuideIndex, [](NoticeParam) {
    return NodesOf(Table<MissionDataSet>().GuideMissionTableList, &GuideMissionTableData::missiongroupid);
  });
}

}  // namespace vextor
