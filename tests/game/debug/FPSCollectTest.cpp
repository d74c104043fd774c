#include <gtest/gtest.h>

#include "engine/time/Loop.h"
#include "game/debug/FPSCollect.h"

namespace vextor {
namespace {

TEST(DeviceFrameRate, IsTheUsualRateOfTheLastHalfMinuteWhateverTheGameSpeed) {
  Loop loop(Pace::Simulated);
  FPSCollect sampler;
  const auto draw = [&](double seconds, double fps) {
    for (int frame = 0; frame < seconds * fps; ++frame) {
      loop.Step(1 / fps);
      sampler.Update();
    }
  };
  loop.timeScale = 1.5;
  draw(10, 30.5);
  EXPECT_EQ(sampler.GetDeviceAverageFps(), 0) << "too few samples";
  draw(10, 30.5);
  EXPECT_EQ(sampler.GetDeviceAverageFps(), 30);

  draw(32, 59.9);
  draw(2, 2);  // something loads
  draw(1.5, 120);
  EXPECT_EQ(sampler.GetDeviceAverageFps(), 59);
}

}  // namespace
}  // namespace vextor
