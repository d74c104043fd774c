#include "game/battle/BattleRoom.h"

#include "framework/network/Send.h"
#include "game/battle/BattleConst.h"
#include "game/battle/BattleManager.h"

namespace vextor {

void BattleRoom::SendEncodedToBattle(GameMessageDefine id, const Result<std::string>& body) const {
  if (libType == BattleLibType_Cliet) {
    BattleManager::Instance().SendMsgToLua(roomGuid, id, body);
  } else {
    SendEncoded(id, body, {.awaitReply = false, .roomServer = roomServerId});
  }
}

bool BattleRoom::IsSelfTeamByPos(int pos) { return GetTeamIdByPos(pos) == 1; }

bool BattleRoom::IsSelfTeamByPosFormTeanId(int pos) const { return IsTest() || GetTeamIdByPos(pos) == teamId; }

}  // namespace vextor
