// The fixture for tests of the mirror and its handlers: a connected client that knows a player of level 1.
#pragma once

#include "framework/network/NetworkSystem.h"
#include "framework/network/Send.h"
#include "framework/tables/LoadedTable.h"
#include "game/common/Refusal.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "tests/support/EmptyStageTest.h"

namespace vextor {

inline void PrintTo(const Refusal& refusal, std::ostream* out) {
  *out << (refusal ? "refused: \"" + refusal.Text() + "\"" : "no objection");
}

class MirrorTest : public EmptyStageTest {
 protected:
  MirrorTest() {
    NetworkSystem::Instance().ConnectToLoginServer();
    Advance(0.1);
    Mirror<ServerPlayerData>().InitDataFromServer({.guid = 1, .level = 1});
    Mirror().LoadUserClientData();
  }

  static summonerInfo& Me() { return Mirror<ServerPlayerData>().playerData; }

  /// Hands a message to its handler, and lets the events that it posts arrive.
  template <Message M>
  static void Receive(M message) {
    SendRoomLocal(std::move(message));
    Advance(2 * Loop::simulatedFrame);
  }

  /// The requests of that kind that have reached the server.
  template <Message M>
  std::vector<M> Sent() {
    Advance(0.1);
    return server.Received<M>();
  }
};

}  // namespace vextor
