#include "engine/ui/GradientFillter.h"
#include "tests/engine/ui/UiTest.h"

namespace vextor {
namespace {

using GradientFillterTest = UiTest;

TEST_F(GradientFillterTest, FadesANodeTowardsTheChosenEdgesWhileItLasts) {
  ShipItems(R"("Band": {"size": [200, 100], "children": [{"fill": "#FF0000"}]})");
  const Node band = Stage::Root().Put(Node::Create("Test", "Band"));
  const auto red = [](int x, int y) { return Display::Instance().Screen().At(x, y).r; };
  const float ground = red(500, 500);
  {
    GradientFillter filter(band);
    filter.SetBorderX(40);
    EXPECT_NEAR(red(0, 50), ground, 0.03);
    EXPECT_NEAR(red(180, 50), (1 + ground) / 2, 0.03);
    EXPECT_EQ(red(100, 0), 1);
  }
  EXPECT_EQ(red(0, 50), 1);
}

}  // namespace
}  // namespace vextor
