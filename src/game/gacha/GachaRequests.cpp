#include "game/gacha/GachaRequests.h"

#include "framework/network/Send.h"
#include "framework/windows/UIManager.h"
#include "game/bag/Shortage.h"
#include "game/gacha/GachaMessages.h"
#include "game/gacha/GachaTables.h"
#include "game/gacha/Pools.h"
#include "game/rewards/BagRoom.h"

namespace vextor {

bool CheckGacha(int poolId, int option) {
  const GachaPoolManager* pool = Table<GachaDataSet>().GetPool(poolId);
  if (!pool || Refused(CheckHeroesBag() ? "HERO_BAG_FULL" : "")) return false;
  if (option != GACHAOPT_SINGLE && option != GACHAOPT_MULTI) return false;
  const DrawPrice price = PriceOfDraw(*pool, static_cast<GachaOpt>(option));
  if (price.Affordable() || CheckMaterialIsFull(price.item, price.count)) return true;
  Windows().ShowPopWarningByIndex("GACHA_NO_ITEM");
  return false;
}

void SendMsgRequestGacha(int poolId, int option) { Send(GameMessage_CGRequestGacha{.gachaid = poolId, .opt = option}); }
void RequestGachaBaodi() { Send(GameMessage_CGRequestGachaInfo{}); }
void SendMsgRequestGachaRecord() { Send(GameMessage_CGRequestGachaRecord{}); }
void SendRequestGachaDescription(int poolId) { Send(GameMessage_CGRequestGachaDescription{.gachaid = poolId}); }

}  // namespace vextor
