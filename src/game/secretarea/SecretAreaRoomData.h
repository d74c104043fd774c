// The room of a run in which the party stands, and what its popups are opened with.
#pragma once

#include <memory>
#include <optional>

#include "game/secretarea/SecretRoomMessages.h"

namespace vextor {

/// There is one for each room. The mode and all its popups change it in place, and so see each other's changes.
struct SecretRoomState {
  /// The player's battle items by slot; a slot that names no item is free. Made if the room has named none.
  std::vector<int32_t>& OwnItems();
  /// Null if the room has no shop for the player.
  const SecretAreaShopInfo* OwnShop() const;
  /// The player chooses the road.
  bool IsLeader() const;
  int SecondsLeft() const { return msg_StartSecretAreaLogic.countdown; }

  GameMessage_RCStartSecretAreaRoomRET msgStartRoom;
  GameMessage_RCStartSecretAreaLogicRET msg_StartSecretAreaLogic;  ///< the mode counts its `countdown` down
};

/// The hero that an exploration asks for.
struct SelecetParams {
  int selectIndex = 0;
  int type = 0;  ///< a SecretAreaSecectType
  int params_1 = 0, params_2 = 0, params_3 = 0;
};

/// Of the popups of a room.
struct SecretAreaRoomData {
  std::shared_ptr<SecretRoomState> room = std::make_shared<SecretRoomState>();  ///< never null

  GameMessage_RCSecretAreaStartItemRET secretAreaStartItem;  ///< for the blessing
  SelecetParams selecetParams;                               ///< for an exploration
  int curOriginSecretRoomid = 0;                             ///< for the rest room

  // For the bar.
  bool isSelectMap = false;  ///< the next road is being chosen
  bool showBarExit = false, showBarTime = false;
};

/// Of SecretAreaShopWindow.
struct SecretAreaShopWindowArgs {
  int serverId = 0;
  SecretAreaShopInfo shopinfo;
  std::shared_ptr<SecretRoomState> room = std::make_shared<SecretRoomState>();  ///< what is bought goes to its OwnItems
  float remainTime = 0;                                                         ///< seconds
};

/// Of SecretAreaMapWindow.
struct SecretAreaMapWindowArgs {
  GameMessage_RCStartSecretAreaRoomRET msg;
  bool show = false;                         ///< the player only watches
  std::optional<std::vector<int>> nextList;  ///< the roads on offer; none for a mere look at the map
  float remainTime = 0;                      ///< seconds to choose
};

/// Asks whether to give the run up. It is also what the back key does in a popup that nothing would open again.
void AskToQuitRun();

}  // namespace vextor
