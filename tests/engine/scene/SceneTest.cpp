#include "engine/device/Display.h"
#include "engine/scene/ComponentKinds.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Sprite.h"
#include "tests/engine/draw/Ink.h"
#include "tests/support/EngineTest.h"

namespace vextor {
namespace {

class SceneTest : public EngineTest {
 protected:
  SceneTest() {
    Display::Instance().SetResolution({200, 100});
    Scene::MainCamera() = {.position = {0, 0, -50}, .fieldOfView = 90};  // a unit is a pixel at depth 0
    Ship("pair.json", R"({"name": "pair", "position": [10, 20, 0], "children": [
      {"name": "front", "order": 1, "sprite": {"box": [-5, -10, 10, 10], "paint": {"fill": "#FF0000"}}},
      {"name": "back", "sprite": {"box": [-9, -9, 18, 18], "paint": {"fill": "#0000FF"}}, "children": [{"name": "mark"}]}]})");
  }

  static Color At(int x, int y) { return Display::Instance().Screen().At(x, y); }

  static constexpr Color black{0, 0, 0};
};

struct Ticker : SceneComponent {
  Ticker(SceneObject& object, Action tick) : SceneComponent(object), tick(std::move(tick)) {}
  void Update() override { tick(); }

  Action tick;
};

TEST_F(SceneTest, PaintsATemplateInOrderAndFollowsEveryChange) {
  SceneObject& pair = Scene::Root().Spawn("pair.json");
  EXPECT_EQ(At(110, 25), red);
  EXPECT_EQ(At(110, 35), blue);

  pair.Find("back")->order = 2;
  EXPECT_EQ(At(110, 25), blue);
  pair.Find("back")->Shown<Sprite>()->SetTint(transparent);
  EXPECT_EQ(At(110, 25), red);
  Scene::MainCamera().position.x = 50;
  EXPECT_EQ(At(110, 25), black);
  EXPECT_EQ(At(60, 25), red);
  pair.active = false;
  EXPECT_EQ(At(60, 25), black);
}

TEST_F(SceneTest, AStillSceneIsNotPaintedAgain) {
  Scene::Root().Spawn("pair.json");
  int paints = 0;
  const Subscription counter = Display::Instance().OnPaint(DisplayLayer::Ui, [&](const Canvas&) { ++paints; });
  Display::Instance().Screen();
  Advance(1);
  Display::Instance().Screen();
  EXPECT_EQ(paints, 1);
}

TEST_F(SceneTest, PositionsPassThroughParentsAndPerspective) {
  SceneObject& pair = Scene::Root().Spawn("pair.json");
  SceneObject& mark = *pair.Find("back/mark");
  EXPECT_EQ(pair.Find("back/none"), nullptr);
  pair.scale = {2, 2};
  pair.rotation = 90;
  mark.SetWorldPosition({10, 40, 50});
  EXPECT_NEAR(mark.position.x, 10, 0.001f);
  EXPECT_NEAR(Scene::ToScreen(mark.WorldPosition())->y, 30, 0.001f) << "twice as far, half as high";
  EXPECT_EQ(Scene::ToScreen({0, 0, -60}), std::nullopt);
}

TEST_F(SceneTest, ATemplateGetsTheComponentsThatCanBeRead) {
  struct Drift : SceneComponent {
    Drift(SceneObject& object, Vec3 step) : SceneComponent(object), step(step) {}
    void Update() override { object.position = object.position + step; }
    Vec3 step;
  };
  ComponentKinds::Instance().Add<Drift, Vec3>("Drift");
  Ship("cloud.json", R"({"name": "cloud", "components": [
    {"kind": "Rain"}, {"kind": "Drift", "fields": {"x": 2}}, {"kind": "Drift", "fields": {"x": 5, "y": "up"}}]})");
  const SceneObject& cloud = Scene::Root().Spawn("cloud.json");
  Frame();
  EXPECT_EQ(cloud.position, (Vec3{2, 0, 0}));
  EXPECT_THAT(log.complaints, testing::ElementsAre(testing::HasSubstr("cloud, component Rain"),
                                                   testing::HasSubstr("cloud, component Drift: y")));
}

TEST_F(SceneTest, AComponentMayDestroyItsOwnTree) {
  SceneObject& pair = Scene::Root().Spawn("pair.json");
  const auto watched = pair.weak_from_this();
  int ticks = 0;
  pair.Find("front")->Add<Ticker>([&] { pair.Destroy(); });
  pair.Find("back")->Add<Ticker>([&] { ++ticks; });
  pair.Find("front")->active = false;
  Frame();
  pair.Find("front")->active = true;
  Frame();
  EXPECT_EQ(ticks, 1);
  EXPECT_TRUE(watched.expired());
  EXPECT_EQ(At(110, 25), black);
}

}  // namespace
}  // namespace vextor
