// The expedition's requests.
#pragma once

#include "framework/network/Send.h"
#include "game/expedition/ExpeditionMessages.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {

inline void SendMsgGetAnabasisInstanceInfo() {
  Send(GameMessage_CGGetAnabasisInstanceInfo{.playerguid = Mirror<ServerPlayerData>().guid()});
}
inline void SendMsgAnabasisInstanceGetBuff(int island) {
  Send(GameMessage_CGAnabasisInstanceGetBuff{.islandid = island});
}
inline void SendMsgAnabasisInstanceAddBuff(int buff, int island) {
  Send(GameMessage_CGAnabasisInstanceAddBuff{.buffid = buff, .islandid = island});
}
inline void SendMsgAnabasisInstanceGetAward(int award) {
  Send(GameMessage_CGAnabasisInstanceGetAward{.awardid = award});
}
inline void SendMsgAnabasisInstanceBuy() { Send(GameMessage_CGAnabasisInstanceBuy{.dummy = 0}); }
inline void SendMsgAnabasisInstanceReset() { Send(GameMessage_CGAnabasisInstanceReset{.dummy = 0}); }

}  // namespace vextor
