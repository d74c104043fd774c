// What the arena adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/arena/ArenaExports.h"
#include "game/arena/ArenaMessages.h"
#include "game/arena/ArenaTables.h"
#include "game/arena/RobotTables.h"

namespace vextor {

void AddArena(Client& client) {
  client.Table<PVCClassDataSet>();
  client.Table<PVCTrainDataSet>();
  client.Table<RobotDataSet>();
  client.Table<RobotInfoDataSet>();
  client.Table<PVCRobotDataSet>();

  client.Messages(ArenaMessages());

  client.On<GameMessage_GCPVCGetTrainInfoRET>(MessageDefine::OnPVCGetTrainInfo_Data);
  client.On<GameMessage_GCPVCGetRecordRET>(MessageDefine::OnPVCGetRecord_Data);

  ExportArena(client);
}

}  // namespace vextor
