// What no play reaches: two fingers, and a hero whom the veteran lacks.
#include "engine/device/Input.h"
#include "framework/tables/LoadedTable.h"
#include "framework/windows/UIManager.h"
#include "game/biography/BiographyArgs.h"
#include "game/biography/PlotRules.h"
#include "tests/support/GameTest.h"

namespace vextor {
namespace {

using BiographyWindows = GameTest;

TEST_F(BiographyWindows, TheMapZoomsBetweenTheWholeAndItsOwnSize) {
  EnterCity();
  Windows().GoToPage(WindowPage::BiographyMapWindow, BiographyMapWindowArgs{1});
  Frame();
  const Node map = Find("BiographyMapWindow", "plotMap"), drawing = map["sheet/n0"];
  const auto pinch = [](float from, float to) {
    Input& input = Input::Instance();
    input.Feed({PointerPhase::Down, {100, 150}}, 1);
    input.Feed({PointerPhase::Down, {100 + from, 150}}, 2);
    input.Feed({PointerPhase::Move, {100 + to, 150}}, 2);
    input.Feed({PointerPhase::Up, {100 + to, 150}}, 2);
    input.Feed({PointerPhase::Up, {100, 150}}, 1);
    Frame();
  };

  pinch(800, 40);
  EXPECT_NEAR(drawing.Bounds().Right(), map.Size().x, 1);
  EXPECT_NEAR(map.ContentSize().x, map.Size().x, 1);
  pinch(40, 800);
  EXPECT_EQ(drawing.Scale().x, 1);
  EXPECT_EQ(map.ContentSize(), drawing.Size());
}

TEST_F(BiographyWindows, ALockedPlotComesLastAndCannotBeChosen) {
  EnterCity();
  const LoadedTable<PlotDataSet> plots(R"({"PlotMainList": [
      {"id": 1, "sort": 1, "heroid": 77, "window": "PlotShort"}, {"id": 2, "sort": 2, "window": "PlotShort"}]})");
  Windows().GoToPage(WindowPage::BiographyListWindow, BiographyListWindowArgs{5});
  const Node list = Find("BiographyListWindow", "poltPicSmallList");
  EXPECT_EQ(list[1].PageName("state"), "locked");

  Tap("BiographyListWindow", "poltPicSmallList/2");
  Tap("BiographyListWindow", "poltPicSmallList/1");
  EXPECT_EQ(list.Index(), 0);
  EXPECT_EQ(Find("PopWarningWindow", "WarningText").Text(), LocalizedDataTool::GetStringWithFormat("PLOT_UNLOCK", 77));
}

}  // namespace
}  // namespace vextor
