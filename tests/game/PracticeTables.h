// The fixture for tests of the practice world's tables.
#pragma once

#include "framework/tables/DataManager.h"
#include "tests/support/GameTest.h"

namespace vextor {

/// The tables alone, without the rest of the start-up and whatever that may log.
class PracticeTables : public ClockTest {
 protected:
  void Load(LocationType edition) {
    tables.reset();
    SystemConfig settings = SystemConfig::Load().value();
    settings.languageType = edition;
    engine.emplace(world.client, settings);
    log.complaints.clear();
    tables.emplace();
  }

  practice::PracticeWorld world;
  std::optional<GameEngine> engine;
  std::optional<DataManager> tables;
};

}  // namespace vextor
