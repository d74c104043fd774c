// The fixture for tests of single windows: the whole client, with its tables, but no mode and a player who has nothing.
#pragma once

#include "engine/ui/Stage.h"
#include "framework/windows/UIManager.h"
#include "tests/support/GameTest.h"

namespace vextor {

class EmptyStageTest : public GameTest {
 protected:
  EmptyStageTest() {
    world.client.Mode(ModType::ResourceUpdate, Make<IMod>);
    Start();
    GameEngine::Instance().InitOther();
  }

  /// With a finger; false if it cannot reach the node.
  static bool Tap(std::string_view window, std::string_view path) {
    Advance(0.6);  // nobody taps what they have not seen yet
    return Stage::Instance().Tap(Find(window, path)).has_value();
  }
};

}  // namespace vextor
