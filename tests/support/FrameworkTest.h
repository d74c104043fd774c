// The fixture for tests of the framework: a client without any subject, to which the test adds what it needs.
#pragma once

#include "framework/GameEngine.h"
#include "tests/support/EngineTest.h"

namespace vextor {

class FrameworkTest : public EngineTest {
 protected:
  /// Both stages of the start-up.
  void Start() {
    engine.emplace(client, settings);
    engine->InitOther();
  }

  Client client;
  SystemConfig settings;
  std::optional<GameEngine> engine;
};

}  // namespace vextor
