/*
 * Gathers the records and messages of a run into one family, so that they can be handed on as a
 * single value.
 */
#include "game/secretarea/SecretRoomMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily SecretRoomMessages() {
  // The first two have no messageId of their own: they travel inside
  // GameMessage_RCStartSecretAreaRoomRET, as allHeroHp and randomRooms. After them come pairs of
  // request and reply, which include the requests that are never sent.
  return Family<
      SecretAreaHeroHp, SecretAreaRandomRoom, GameMessage_CRStartSecretAreaRoom, GameMessage_RCStartSecretAreaRoomRET,
      GameMessage_CRStartSecretAreaLogic, GameMessage_RCStartSecretAreaLogicRET, GameMessage_CRSecretAreaLogicReady,
      GameMessage_RCSecretAreaLogicReadyRET, GameMessage_CRHalidomBoxUpdate, GameMessage_RCHalidomBoxUpdateRET,
      GameMessage_CRSecretAreaUpdateRacingRound, GameMessage_RCSecretAreaUpdateRacingRoundRET,
      GameMessage_CRStartSelectRoad, GameMessage_RCStartSelectRoadRET, GameMessage_CRSelectRoad,
      GameMessage_RCSelectRoadRET, GameMessage_CRSecretEvent, GameMessage_RCSecretEvenRET, GameMessage_CRSecretAreaHeal,
      GameMessage_RCSecretAreaHealRET, GameMessage_CRSecretAreaChangeHero, GameMessage_RCSecretAreaChangeHeroRET,
      GameMessage_CRSecretAreaOpenBox, GameMessage_RCSecretAreaOpenBoxRET, GameMessage_CRSecretAreaConfirmEquip,
      GameMessage_RCSecretAreaConfirmEquipRET, GameMessage_CRSecretAreaStartItem, GameMessage_RCSecretAreaStartItemRET,
      GameMessage_CRSecretAreaSelectItem, GameMessage_RCSecretAreaSelectItemRET>();
}

}  // namespace vextor
