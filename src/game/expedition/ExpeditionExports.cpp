#include "game/expedition/ExpeditionExports.h"

#include "game/expedition/ExpeditionRequests.h"
#include "game/expedition/ExpeditionTeamArgs.h"
#include "game/player/MirrorExports.h"

namespace vextor {

void ExportExpedition(Client& client) {
  client.exports->Records<ExpedtionLevelArgs, ExpeditionTeamArgs>();
  ExportOnMirror<SendMsgGetAnabasisInstanceInfo, SendMsgAnabasisInstanceGetBuff, SendMsgAnabasisInstanceAddBuff,
                 SendMsgAnabasisInstanceGetAward, SendMsgAnabasisInstanceBuy, SendMsgAnabasisInstanceReset>(client);
  client.Export<ServerDataManager>().Function("SendMsgAnabasisInstanceFight",
                                              [](ServerDataManager&, int island, int level, LuaValue /*team*/) {
                                                SendMsgAnabasisInstanceFight(island, level);
                                              });
}

}  // namespace vextor
