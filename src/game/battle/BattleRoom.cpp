#include "game/battle/BattleRoom.h"

#include "framework/GameEngine.h"
#include "framework/network/Send.h"
#include "framework/windows/LoadingManager.h"
#include "game/battle/BattleManager.h"
#include "game/secretarea/SecretRoomMessages.h"

namespace vextor {

void BattleRoom::SendEncodedToBattle(GameMessageDefine id, const Result<std::string>& body) const {
  if (IsClientBattle()) {
    BattleManager::Instance().SendMsgToLua(roomGuid, id, body);
  } else {
    SendEncoded(id, body, {.awaitReply = false, .roomServer = roomServerId});
  }
}

bool BattleRoom::HoldsFrom(int64_t room) {
  const auto isOther = [room](int libType, int64_t guid) { return libType != BattleLibType_Server || guid != room; };
  const GameEngine& engine = GameEngine::Instance();
  if (const EventModTransmitArgs* next = engine.Next(); next && next->type != ModType::MainCity) {
    if (const auto* run = next->args.As<GameMessage_RCStartSecretAreaRoomRET>())
      return isOther(BattleLibType_Server, run->roomguid);
    const auto* start = next->args.As<GameBattle_Init>();
    return next->type == ModType::MiniGame || (start && isOther(start->libType, start->guid));
  }
  const BattleRoom* battle = Find();
  if (!battle) return engine.GetModType() == ModType::MiniGame || BattleManager::Instance().IsOpening();
  return !battle->hasVerdict && isOther(battle->libType, battle->roomGuid);
}

bool BattleRoom::TakeVerdict() {
  if (std::exchange(hasVerdict, true)) return false;
  if (LoadingManager::Instance().Covers()) PostEvent(MessageDefine::TransmitModEnd);
  return true;
}

}  // namespace vextor
