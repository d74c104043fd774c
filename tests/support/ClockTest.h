// What all fixtures share: simulated time, and a log that is printed only when the test fails.
#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/time/Loop.h"
#include "tests/support/LogCapture.h"

namespace vextor {

class ClockTest : public testing::Test {
 protected:
  ~ClockTest() override {
    if (!HasFailure()) return;
    for (const std::string& line : log.lines) std::puts(line.c_str());
  }

  static void Advance(double seconds) { Loop::Instance().Advance(seconds); }
  static void Frame() { Advance(Loop::simulatedFrame); }
  static bool AdvanceUntil(const std::function<bool()>& done) { return Loop::Instance().AdvanceUntil(done); }

  LogCapture log;
};

}  // namespace vextor
