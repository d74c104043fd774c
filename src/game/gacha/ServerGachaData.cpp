#include "game/gacha/ServerGachaData.h"

#include "engine/Capped.h"
#include "framework/event/EventSystem.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {

void ServerGachaData::InitGachaBaodiFormServer(const GameMessage_GCRequestGachaInfoRET& reply) {
  gachaBaodi = reply.baodilist;
  Mirror<ServerPlayerData>().playerData.gachatimes = *reply.gachatimes;
  PostEvent(MessageDefine::OnGachaTimes);
}

int ServerGachaData::GachaBaodiCount(int poolId) const {
  const auto pool = std::ranges::find(gachaBaodi, poolId, &GachaBaodiInfo::id);
  if (pool == gachaBaodi.end()) return -1;
  return pool->baodi ? 0 : CappedSum(*pool->count, 1);
}

bool ServerGachaData::IsNotGachaBaodi(int poolId) const {
  const auto pool = std::ranges::find(gachaBaodi, poolId, &GachaBaodiInfo::id);
  return pool == gachaBaodi.end() || !pool->baodi;
}

}  // namespace vextor
