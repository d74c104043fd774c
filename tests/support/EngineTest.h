// The fixture for tests that need the engine: no display, simulated time, empty folders.
#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/Platform.h"
#include "engine/time/Loop.h"
#include "tests/support/LogCapture.h"

namespace vextor {

class EngineTest : public testing::Test {
 protected:
  ~EngineTest() override {
    if (!HasFailure()) return;
    for (const std::string& line : log.lines) std::puts(line.c_str());
  }

  /// Puts an asset into the package folder.
  void Ship(std::string_view path, std::string_view bytes) { WriteFile(Files::Package() / path, bytes).value(); }

  void Advance(double seconds) { Loop::Instance().Advance(seconds); }
  void Frame() { Advance(Loop::simulatedFrame); }
  bool AdvanceUntil(const std::function<bool()>& done) { return Loop::Instance().AdvanceUntil(done); }

  LogCapture log;
  ScratchFolder folder;
  Platform platform{{.folders = {folder / "package", folder / "persistent", folder / "temporary"}}};
};

}  // namespace vextor
