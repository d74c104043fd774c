#include "engine/device/Display.h"
#include "engine/draw/Canvas.h"
#include "tests/game/city/CityTest.h"

namespace vextor {
namespace {

TEST_F(CityTest, RepaintsLittleOfTheScreenWhileNobodyTouchesIt) {
  constexpr int cell = 8, frames = 10;
  Advance(10);
  Display& display = Display::Instance();
  const Vec2 screen = display.Size();
  float painted = 0;
  const Subscription counting = display.OnPaint(DisplayLayer::Overlay, [&](const Canvas& canvas) {
    for (float y = 0; y < screen.y; y += cell) {
      for (float x = 0; x < screen.x; x += cell)
        if (canvas.Shows({x + cell / 2, y + cell / 2, 0.1f, 0.1f})) painted += cell * cell;
    }
  });
  display.Screen();
  painted = 0;
  for (int frame = 0; frame < frames; ++frame) Frame(), display.Screen();
  EXPECT_LT(painted / frames / (screen.x * screen.y), 0.14f);
}

}  // namespace
}  // namespace vextor
