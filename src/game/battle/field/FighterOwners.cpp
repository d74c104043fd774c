#include "game/battle/field/FighterOwners.h"

#include "game/battle/FighterRecords.h"
#include "game/player/ServerDataManager.h"
#include "game/room/ServerPreRoomList.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {

bool IsOwnFighter(const BattleHeroInfo& hero) { return hero.owner == GetSelfGuid(); }

bool IsTeamFighter(const BattleHeroInfo& hero) {
  const auto& room = Mirror<ServerPreRoomList>().myRoom;
  return IsOwnFighter(hero) || (room && room->GetMember(hero.owner));
}

std::optional<int64_t> FollowedLeader() {
  const auto& room = Mirror<ServerPreRoomList>().myRoom;
  if (!room || room->isLeader()) return {};
  return room->leader() ? room->leader()->guid() : 0;
}

}  // namespace vextor
