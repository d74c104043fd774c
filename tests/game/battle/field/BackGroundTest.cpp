#include "engine/device/Display.h"
#include "game/battle/BackGroundTables.h"
#include "game/battle/field/CameraZ.h"
#include "game/battle/field/Scenery.h"
#include "tests/game/battle/field/FieldTest.h"

namespace vextor {
namespace {

class BackGroundTest : public FieldTest {
 protected:
  /// Whether the background leaves no corner of the screen open.
  static bool FillsTheScreen() {
    const Vec2 screen = Display::Instance().Size();
    return std::ranges::all_of(std::array<Vec2, 4>{{{0, 0}, {1, 0}, {0, 1}, {1, 1}}}, [&](Vec2 corner) {
      const Vec2 pixel = corner * (screen - Vec2{1, 1});
      return Scene::Capture({pixel.x, pixel.y, 1, 1}).At(0, 0).a > 0.98f;
    });
  }

  BackGroundManager& background = BackGroundManager::Instance();
  CameraZ& camera = CameraZ::Instance();
};

TEST_F(BackGroundTest, LoopingLayersFollowTheCameraHoweverFarItGoes) {
  camera.bounds.reset();
  for (const float x : {9000.f, -7000.f}) {
    camera.Focus({x, 360, 0});
    Advance(2);
    EXPECT_TRUE(FillsTheScreen()) << x;
  }
  EXPECT_EQ(Repeater::CopiesFor(500, 640), 4);
  EXPECT_EQ(Repeater::CopiesFor(640, 640), 3);
  EXPECT_EQ(Repeater::CopiesFor(1280, 640), 2);
}

TEST_F(BackGroundTest, ThePracticeBackgroundsFillScreensOfAnyShape) {
  for (const Vec2 screen : {Vec2{1024, 768}, Vec2{1680, 720}}) {
    Display::Instance().SetResolution(screen);
    for (const int id : {1, 2}) {
      background.Init(id);
      Frame();
      EXPECT_TRUE(FillsTheScreen()) << id << " on " << screen.x;
    }
  }
}

TEST_F(BackGroundTest, TheCameraKeepsWithinTheSceneWhichIsWiderForPlayersBattles) {
  for (const auto& [id, x] : {std::pair(900000, 640), {900001, 490}}) {
    background.Init({.backGroundID = id, .sceneSize = {1280, 720}});
    camera.Focus({-500, 360, 0});
    camera.Snap();
    EXPECT_NEAR(Scene::MainCamera().position.x, x, 0.01);
  }
}

TEST_F(BackGroundTest, AHiddenTintedBackgroundLeavesNothingToTheNext) {
  const size_t objects = ObjectCount();
  background.ShowOrHideBackGround(false);
  background.TweenSetAllSpriteColor(Color::Rgb(0xFF0000), 1);
  background.Init(1);
  Advance(1);
  EXPECT_EQ(ObjectCount(), objects);
  EXPECT_EQ(background.SpriteColor(), Color{});
  EXPECT_TRUE(FillsTheScreen());
}

}  // namespace
}  // namespace vextor
