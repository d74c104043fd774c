// The fixture for tests that need the engine: no display, simulated time, empty folders.
#pragma once

#include "engine/Platform.h"
#include "tests/support/ClockTest.h"

namespace vextor {

class EngineTest : public ClockTest {
 protected:
  /// Puts an asset into the package folder.
  static void Ship(std::string_view path, std::string_view bytes) { WriteFile(Files::Package() / path, bytes).value(); }

  ScratchFolder folder;
  Platform platform{{.folders = {folder / "package", folder / "persistent", folder / "temporary"}}};
};

}  // namespace vextor
