#include "game/debug/FPSCollect.h"
#include "tests/support/ClockTest.h"

namespace vextor {
namespace {

using DeviceFrameRate = ClockTest;

TEST_F(DeviceFrameRate, IsTheUsualRateOfTheLastHalfMinuteWhateverTheGameSpeed) {
  FPSCollect sampler;
  const auto draw = [&](double seconds, double fps) {
    for (int frame = 0; frame < seconds * fps; ++frame) {
      Loop::Instance().Step(1 / fps);
      sampler.Update();
    }
  };
  Loop::Instance().timeScale = 1.5;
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
