#include "engine/device/Display.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Scene.h"
#include "framework/script/ScriptSystem.h"
#include "game/common/ui/BookControl.h"
#include "game/common/ui/FlipWindows.h"
#include "tests/support/EmptyStageTest.h"

namespace vextor {
namespace {

/// A page of one colour.
struct BookLeaf : PageWindow {
  explicit BookLeaf(Pixel color) {
    Bitmap dot(1, 1);
    *dot.Row(0) = color;
    frame.Icon(std::make_shared<Picture>(dot.Resized(16, 9)));
  }
  void OnCurrent() override { ++timesCurrent; }

  int timesCurrent = 0;
};

class PageTurning : public EmptyStageTest {
 protected:
  static constexpr WindowPage red = WindowPage::ShopWindow, blue = WindowPage::MissionWindow;

  PageTurning() {
    world.client.windows.pages[red] = [] { return std::make_shared<BookLeaf>(0xFFFF0000); };
    world.client.windows.pages[blue] = [] { return std::make_shared<BookLeaf>(0xFF0000FF); };
    Scripts()
        .state.Run(R"(Override("UIManager", "NextWindow", function() return WindowPage.MissionWindow end))")
        .value();
    Windows().GoToPage(red);
  }

  static void Finger(PointerPhase phase, float x) {
    Input::Instance().Feed(PointerEvent{phase, {x, 640}});
    Advance(0.1);
  }
  static void DragAlong(std::initializer_list<float> way) {
    for (const float& x : way) Finger(&x == way.begin() ? PointerPhase::Down : PointerPhase::Move, x);
  }
  static WindowPage Current() { return Windows().GetCurPageWindow()->SelfPage(); }
  static bool IsBlue(int x, int y) {
    const Color color = Display::Instance().Screen().At(x, y);
    return color.b > 0.5f && color.r < 0.1f;
  }

  BookControl& control = Scene::Root().AddChild("book").Add<BookControl>();
};

TEST_F(PageTurning, APageThatFailsAsItIsMadeLeavesTheCurrentOne) {
  struct Broken : PageWindow {
    void OnInit() override { Dispose(); }
  };
  world.client.windows.pages[blue] = [] { return std::make_shared<Broken>(); };
  control.FlipNextPage();
  Advance(3);
  EXPECT_EQ(Current(), red);
  EXPECT_TRUE(Windows().GetCurPageWindow()->IsShowing());
}

TEST_F(PageTurning, ALeafFollowsTheFingerAndFallsToTheNearerSide) {
  DragAlong({1200, 1190, 1171});
  EXPECT_FALSE(control.Turning());
  Finger(PointerPhase::Move, 1170);
  Finger(PointerPhase::Move, 900);
  EXPECT_TRUE(IsBlue(1260, 680)) << "the next page shows under the leaf";
  EXPECT_TRUE(IsBlue(980, 620)) << "and on its back";
  EXPECT_FALSE(IsBlue(700, 300));
  Finger(PointerPhase::Up, 900);
  Advance(1);
  EXPECT_EQ(Current(), red);
  EXPECT_EQ(Stage::Root().Children().size(), 1u);
  EXPECT_FALSE(IsBlue(1260, 680));

  DragAlong({1200, 1190, 1100, 300});
  Finger(PointerPhase::Up, 300);
  Advance(1);
  EXPECT_EQ(Current(), blue);
  EXPECT_EQ(Stage::Root().Children().size(), 1u);
}

TEST_F(PageTurning, NothingTurnsTheWrongWayWithoutANeighbourOrUnderAPopup) {
  for (const auto& way : {std::initializer_list<float>{700, 800, 900}, {100, 200, 300}}) {
    DragAlong(way);
    EXPECT_FALSE(control.Turning());
    Finger(PointerPhase::Up, 300);
  }
  control.FlipPrePage();
  Input::Instance().Press(Key{'q'});
  EXPECT_FALSE(Windows().IsEnforceWindowOpen(EnforceWindowPage::DebugEnforceWindow)) << "it is for testers";
  GameEngine::Instance().useDebugConsole = true;
  Input::Instance().Press(Key{'q'});
  ASSERT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::DebugEnforceWindow));
  DragAlong({1200, 1190, 1100});
  EXPECT_FALSE(control.Turning());
}

TEST_F(PageTurning, ALeafTurnsByItselfOrByATransition) {
  control.FlipNextPage();
  Advance(1);
  ASSERT_EQ(Current(), blue);

  FlipPrePage flip;
  for (int time = 1; time <= 2; ++time) {
    flip.Play(blue, nullptr, nullptr);
    EXPECT_TRUE(flip.IsShowing());
    Advance(1);
    EXPECT_FALSE(flip.IsShowing());
    EXPECT_EQ(static_cast<BookLeaf*>(Windows().GetCurPageWindow())->timesCurrent, time);
  }
}

}  // namespace
}  // namespace vextor
