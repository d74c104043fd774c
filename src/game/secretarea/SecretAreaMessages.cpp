#include "game/secretarea/SecretAreaMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily SecretAreaMessages() {
  return Family<SecretAreaRoomType, SecretAreaEventType, SecretAreaDifficulty, SecretAreaRacingResult,
                SecretAreaWeekAwardStatus, SecretAreaSecectType, SecretArea_HalidomType, HalidomEffectType,
                HalidomBuyType, OptHalidomType, HalidomData, HalidomBoxData, SecretAreaShopInfo, SecretAreaInfo,
                GameMessage_CGSecretAreaInfo, GameMessage_GCSecretAreaInfoRET, GameMessage_CGEnterSecretArea,
                GameMessage_GCEnterSecretAreaRET, GameMessage_CGEnterMultiSecretArea,
                GameMessage_GCEnterMultiSecretAreaRET, GameMessage_CGSecretAreaFightResult,
                GameMessage_GCSecretAreaFightResultRET, GameMessage_CGSecretAreaEquipHalidom,
                GameMessage_GCSecretAreaEquipHalidomRET, GameMessage_CGSecretAreaLevelUpHalidom,
                GameMessage_GCSecretAreaLevelUpHalidomRET, GameMessage_CRSecretAreaBuyHalidom,
                GameMessage_RCSecretAreaBuyHalidomRET, GameMessage_CRSecretAreaRefreshShop,
                GameMessage_RCSecretAreaRefreshShopRET>();
}

}  // namespace vextor
