#include "game/secretarea/SecretAreaMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily SecretAreaMessages() {
  return Family<
      SecretAreaDifficulty, SecretAreaWeekAwardStatus, HalidomBuyType, HalidomEffectType, SecretArea_HalidomType,
      SecretAreaRoomType, SecretAreaSecectType, SecretAreaRacingResult, OptHalidomType, SecretAreaEventType,
      HalidomData, HalidomBoxData, SecretAreaShopInfo, GameMessage_CGEnterSecretArea, GameMessage_GCEnterSecretAreaRET,
      GameMessage_CGSecretAreaFightResult, GameMessage_GCSecretAreaFightResultRET, GameMessage_CGEnterMultiSecretArea,
      GameMessage_GCEnterMultiSecretAreaRET, GameMessage_CRSecretAreaBuyHalidom, GameMessage_RCSecretAreaBuyHalidomRET,
      GameMessage_CGSecretAreaEquipHalidom, GameMessage_GCSecretAreaEquipHalidomRET,
      GameMessage_CGSecretAreaLevelUpHalidom, GameMessage_GCSecretAreaLevelUpHalidomRET, GameMessage_CGSecretAreaInfo,
      GameMessage_GCSecretAreaInfoRET, GameMessage_CRSecretAreaRefreshShop, GameMessage_RCSecretAreaRefreshShopRET,
      SecretAreaInfo>();
}

}  // namespace vextor
