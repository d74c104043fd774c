#include "engine/draw/RichText.h"
#include "engine/ui/InputPause.h"
#include "tests/engine/ui/UiTest.h"

namespace vextor {
namespace {

using Kit = UiTest;

TEST_F(Kit, AnInstanceRenamesTheChildrenOfItsItem) {
  ShipItems(R"("Frame": {"size": [100, 100], "children": [{"name": "btnClose", "kind": "button"}]},
               "Shop": {"is": "Frame", "set": {"btnClose": {"name": "back"}}})");
  EXPECT_TRUE(ItemWindow("Shop").ui.Find("back").Supplied());
  EXPECT_FALSE(ItemWindow("Shop").ui.Find("btnClose"));
  EXPECT_TRUE(ItemWindow("Frame").ui.Find("btnClose"));
}

TEST_F(Kit, ATransitionPlayedBackwardsEndsOnItsFirstFrame) {
  ShipItems(
      R"("Fan": {"size": [100, 100], "transitions": {"close": [{"alpha": [0.8, 0.2], "time": 1, "ease": "Linear"}]}})");
  const ItemWindow fan("Fan");
  int ends = 0;
  fan.ui.PlayBackwards("close", [&] { ++ends; });
  EXPECT_FLOAT_EQ(fan.ui.Alpha(), 0.2f);
  Advance(0.5);
  EXPECT_NEAR(fan.ui.Alpha(), 0.5f, 0.03f);
  Advance(1);
  EXPECT_FLOAT_EQ(fan.ui.Alpha(), 0.8f);
  EXPECT_EQ(ends, 1);
}

TEST_F(Kit, APhotographHoldsWhatIsOffTheScreenAndLeavesTheScreenRight) {
  ShipItems(R"("Wide": {"size": [3000, 100], "children": [
    {"name": "far", "at": [2900, 0], "size": [100, 100], "fill": "#FF0000"},
    {"name": "near", "at": [1450, 0], "size": [100, 100], "fill": "#00FF00"}]})");
  const ItemWindow wide("Wide");
  const Vec2 near = wide.ui["near"].Bounds().Center();
  ASSERT_EQ(Display::Instance().Screen().At(near.x, near.y), Color::Rgb(0x00FF00));
  wide.ui["near"].Hide();

  const Bitmap photograph = wide.ui.Photograph(0.5f);
  ASSERT_EQ(photograph.Size(), (Vec2{1500, 50}));
  EXPECT_EQ(photograph.At(1475, 25), Color::Rgb(0xFF0000));
  EXPECT_EQ(photograph.At(750, 25).a, 0);
  EXPECT_NE(Display::Instance().Screen().At(near.x, near.y), Color::Rgb(0x00FF00));
}

TEST_F(Kit, InputComesBackWhenTheLastPauseEnds) {
  std::optional<InputPause> first(std::in_place), second(std::in_place);
  first.reset();
  EXPECT_FALSE(stage.inputEnabled);
  second.reset();
  EXPECT_TRUE(stage.inputEnabled);
}

TEST(EscapedTags, ShowLetterForLetterAndSpareTheTagAfterThem) {
  for (const std::string written : {"[size=200]big", "[img]ui://a/b[/img]", "\\[b]", "ends with \\", "[/color]", "["}) {
    std::string shown;
    const auto runs = ReadRuns("[color=#FF0000]" + EscapeTags(written) + "[/color]!", {});
    for (const TextRun& run : runs) shown.append(run.letters.begin(), run.letters.end());
    EXPECT_EQ(shown, written + "!");
    EXPECT_NE(runs.back().color, Color::Rgb(0xFF0000)) << written;
  }
}

}  // namespace
}  // namespace vextor
