// The fixture for tests of the game: the whole client in the practice world.
#pragma once

#include "practice/PracticeWorld.h"
#include "tests/support/ClockTest.h"

namespace vextor {

class GameTest : public ClockTest {
 protected:
  /// From a cold start; the client goes on to the login page as time advances.
  void Start() { world.StartClient().value(); }

  /// Advances until the client is in that mode.
  static bool Reach(ModType mode) {
    return AdvanceUntil([mode] { return GameEngine::Instance().GetModType() == mode; });
  }

  practice::PracticeWorld world;
  practice::PracticeServer& server = world.Server();
};

}  // namespace vextor
