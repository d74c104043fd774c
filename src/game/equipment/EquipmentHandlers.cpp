/*
 * Applies the server's replies about equipment to the local mirrors of the bag and the player,
 * then lets the rest of the game know by events. AddEquipmentHandlers ties each reply type to its
 * handler. The handlers for wearing, taking off and strengthening share TakePieceAndWearer and
 * post their event last, so listeners find the mirrors already up to date.
 */
#include "game/equipment/EquipmentHandlers.h"

#include "framework/Client.h"
#include "framework/audio/AudioManager.h"
#include "framework/event/EventSystem.h"
#include "game/bag/ServerBagData.h"
#include "game/equipment/EquipmentEvents.h"
#include "game/equipment/EquipmentMessages.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/rewards/Gains.h"
#include "game/unit/UnitUpdates.h"

namespace vextor {
namespace {

/// In this order, for a hero is dressed from the bag.
void TakePieceAndWearer(const auto& reply) {
  // Works on any reply with an optional optequip and hero; a field the reply lacks leaves its
  // mirror as it was.
  if (reply.optequip.Has()) Mirror<ServerBagData>().UpdateEquip(reply.optequip);
  if (reply.hero.Has()) RenewHero(reply.hero);
}

void OnEquipEquipRET(const GameMessage_GCEquipEquipRET& reply) {
  // The displaced piece is settled by the reply's optequiptype before the hero is renewed, so both
  // pieces are dealt with by then.
  if (reply.impactequip.Has()) SettleEquips({*reply.impactequip}, reply.optequiptype);
  TakePieceAndWearer(reply);
  PostEvent(MessageDefine::OnEquipEquipRet);
}

void OnUnEquipEquipRET(const GameMessage_GCUnEquipEquipRET& reply) {
  TakePieceAndWearer(reply);
  PostEvent(MessageDefine::OnUnEquipEquipRet);
}

void OnLevelUpEquipRET(const GameMessage_GCLevelUpEquipRET& reply) {
  // Three outcomes are posted: a nonzero result sets error, a zero result with optequip sets
  // success and the guid, and a zero result without optequip sets neither and changes nothing in
  // the bag.
  EquipLevelupArgs outcome{.error = reply.result != 0};
  if (outcome.error) {
    ShowError(reply.result);
  } else if (reply.optequip.Has()) {
    Mirror<ServerBagData>().RemoveEquipList(reply.impactequip);
    UpdataItem(reply.items);
    TakePieceAndWearer(reply);
    outcome = {.success = true, .equipGuid = reply.optequip->guid};
  }
  PostEvent(MessageDefine::OnLevelEquipRet, outcome);
}

void OnSellEquipRET(const GameMessage_GCSellEquipRET& reply) {
  Mirror<ServerBagData>().RemoveEquipList(reply.optequip);
  AddReward(reply.rewards);
  AudioManager::Instance().PlayUIEffectVoic("UIequipmentSale");
  PostEvent(MessageDefine::OnSellEquipRet);
}

void OnExtendEquipBagRET(const GameMessage_GCExtendEquipBagRET& reply) {
  // The reply carries the total of extensions, so it replaces the stored count and is not added to
  // it.
  if (reply.bagnum.Has()) Mirror<ServerPlayerData>().playerData.equipbag_extendtimes = reply.bagnum;
}

}  // namespace

void AddEquipmentHandlers(Client& client) {
  client.On<GameMessage_GCEquipEquipRET>(OnEquipEquipRET);
  client.On<GameMessage_GCUnEquipEquipRET>(OnUnEquipEquipRET);
  // Registered for any result because OnLevelUpEquipRET reads the error code itself and posts its
  // event after a failure too.
  client.OnAnyResult<GameMessage_GCLevelUpEquipRET>(OnLevelUpEquipRET);
  client.On<GameMessage_GCSellEquipRET>(OnSellEquipRET);
  client.On<GameMessage_GCExtendEquipBagRET>(OnExtendEquipBagRET, MessageDefine::OnBuyEquipBagExternRET);
}

}  // namespace vextor
