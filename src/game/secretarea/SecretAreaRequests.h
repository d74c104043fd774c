// The secret area's requests. Those within a run go to its room server.
#pragma once

#include "framework/network/Send.h"
#include "game/secretarea/SecretAreaMessages.h"
#include "game/secretarea/SecretRoomMessages.h"

namespace vextor {

inline void SendMsgEnterSecterScene(int difficulty) { Send(GameMessage_CGEnterSecretArea{.difficulty = difficulty}); }
inline void SendEnterMultiSecretArea() { Send(GameMessage_CGEnterMultiSecretArea{}); }

// Relics. A list has a record for every slot; that of an empty one names no relic.

inline void SendSecretAreaLevelUpHalidom(int relic) {
  Send(GameMessage_CGSecretAreaLevelUpHalidom{.halidomid = relic});
}
inline void SendSecretAreaEquipHalidom(const std::vector<HalidomData>& slots) {
  Send(GameMessage_CGSecretAreaEquipHalidom{.halidombox = slots});
}
inline void SendSecretAreaEquipHalidomInroom(const std::vector<HalidomData>& slots, int server) {
  Send(GameMessage_CGSecretAreaEquipHalidom{.inroom = true, .halidombox = slots},
       {.awaitReply = false, .roomServer = server});
}

// The run's shop.

inline void SendSecretAreaBuyHalidom(int server, int relic) {
  Send(GameMessage_CRSecretAreaBuyHalidom{.halidomid = relic}, {.roomServer = server});
}

/// `replaced` is the slot of the item that is given up for it, or -1.
inline void SendSecretAreaBuyItem(int server, int item, int replaced = -1) {
  GameMessage_CRSecretAreaBuyHalidom request{.itemid = item};
  if (replaced != -1) request.delindex = replaced;
  Send(request, {.roomServer = server});
}
inline void SendSecretAreaRefreshShop(int server, int cost) {
  Send(GameMessage_CRSecretAreaRefreshShop{.shoprefreshcost = cost}, {.roomServer = server});
}

// The other rooms. `run` is the run's room guid, `place` where the party stands on the map.

/// The player is done with this room.
inline void SendReadyStartSecretArea(int server) {
  Send(GameMessage_CRSecretAreaLogicReady{}, {.awaitReply = false, .roomServer = server});
}
inline void SendSelectSecretEvent(int server, int event, int option) {
  Send(GameMessage_CRSecretEvent{.eventId = event, .select = option}, {.roomServer = server});
}
inline void SendSelectRoad(int server, int64_t run, int place, int next) {
  Send(GameMessage_CRSelectRoad{.roomguid = run, .originsecretroomid = place, .select = next}, {.roomServer = server});
}
inline void SendSelectSecretRestRoom(int server, int64_t run, int place) {
  Send(GameMessage_CRSecretAreaHeal{.roomguid = run, .originsecretroomid = place}, {.roomServer = server});
}
inline void SendSecretAreaChangeHero(int server, int64_t run, int place, const TeamInfo& team) {
  Send(GameMessage_CRSecretAreaChangeHero{.roomguid = run, .originsecretroomid = place, .team_info = team},
       {.roomServer = server});
}
inline void SendSecretAreaOpenBox(int server, int64_t run, int place) {
  Send(GameMessage_CRSecretAreaOpenBox{.roomguid = run, .originsecretroomid = place}, {.roomServer = server});
}
inline void SendSecretAreaConfirmEquip(int server, int64_t run, int place, bool sell, int64_t equip) {
  Send(
      GameMessage_CRSecretAreaConfirmEquip{
          .roomguid = run, .originsecretroomid = place, .sellitem = sell, .equipguid = equip},
      {.roomServer = server});
}

/// Gives a hero the blessing on offer, or raises the one that it has.
inline void SendSecretAreaSelectItem(int server, int64_t run, int place, int64_t hero, bool raise) {
  Send(
      GameMessage_CRSecretAreaSelectItem{
          .roomguid = run, .originsecretroomid = place, .selectHero = hero, .isLevelUp = raise},
      {.roomServer = server});
}

}  // namespace vextor
