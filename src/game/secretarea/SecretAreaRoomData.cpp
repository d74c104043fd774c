#include "game/secretarea/SecretAreaRoomData.h"

#include "framework/tables/Table.h"
#include "game/battle/BattleExits.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {

std::vector<int32_t>& SecretRoomState::OwnItems() {
  auto& players = msgStartRoom.battleinit.Edit().players;
  for (GameBattle_PlayerInfo& player : players) {
    if (player.playerguid == GetSelfGuid()) return player.itemList;
  }
  return players.emplace_back(GameBattle_PlayerInfo{.playerguid = GetSelfGuid()}).itemList;
}

const SecretAreaShopInfo* SecretRoomState::OwnShop() const {
  return FirstRow(msgStartRoom.shopinfo, [](const auto& shop) { return shop.playerguid == GetSelfGuid(); });
}

bool SecretRoomState::IsLeader() const { return msgStartRoom.leaderPlayerGuid == GetSelfGuid(); }

void AskToQuitRun() { LeaveBattle("SECRETAREA_QUIT", {}); }

}  // namespace vextor
