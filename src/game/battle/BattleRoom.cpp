#include "game/battle/BattleRoom.h"

#include "framework/network/Send.h"
#include "framework/windows/LoadingManager.h"
#include "game/battle/BattleManager.h"

namespace vextor {

void BattleRoom::SendEncodedToBattle(GameMessageDefine id, const Result<std::string>& body) const {
  if (IsClientBattle()) {
    BattleManager::Instance().SendMsgToLua(roomGuid, id, body);
  } else {
    SendEncoded(id, body, {.awaitReply = false, .roomServer = roomServerId});
  }
}

bool BattleRoom::TakeVerdict() {
  if (std::exchange(hasVerdict, true)) return false;
  if (LoadingManager::Instance().Covers()) PostEvent(MessageDefine::TransmitModEnd);
  return true;
}

}  // namespace vextor
