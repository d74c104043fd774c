#include "engine/device/Display.h"
#include "engine/scene/ComponentKinds.h"
#include "engine/scene/Figure.h"
#include "engine/scene/Scene.h"
#include "engine/time/Lifetime.h"
#include "framework/animation/AnimControl.h"
#include "tests/support/EngineTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;

/// The figure's one bone goes from 0 to 100 in the second of "walk", and stands at 200 in the 1.5 s of "idle".
class AnimControlTest : public EngineTest {
 protected:
  AnimControlTest() {
    Ship("walker.json", R"({"bones": [["root"]], "animations": {
      "walk": {"length": 1, "bones": {"root": {"move": [[0, [0, 0]], [1, [100, 0], "linear"]]}}},
      "idle": {"length": 1.5, "bones": {"root": {"move": [[0, [200, 0]]]}}}}})");
    object.Show(std::make_shared<Figure>("walker.json"));
    Listen(events.OnAnimationBegin, "begin");
    Listen(events.OnAnimationEnd, "end");
    Listen(events.OnAnimationLoop, "loop");
  }

  void Listen(Signal<const AnimationData&>& signal, std::string what) {
    life.Keep(signal.Connect([=, this](const AnimationData& entry) { heard.push_back(what + " " + entry.clipName); }));
  }

  /// Idles by default, and has just begun to walk.
  AnimControl& Walking(WrapMode wrapMode, AnimSetup setup = {}) {
    setup.animations = {{.clip = {"idle"}, .clipName = "idle", .wrapMode = WrapMode::Loop}};
    AnimControl& control = object.Add<AnimControl>(setup);
    control.AddClip({"walk"}, "walk", 1, wrapMode);
    control.Play("walk");
    heard.clear();
    return control;
  }

  float X() const { return object.Shown<Figure>()->BonePosition("root")->x; }

  AnimEvents events;
  SceneObject& object = Scene::Root().AddChild("walker");
  std::vector<std::string> heard;
  Lifetime life;
};

TEST_F(AnimControlTest, ACopyOfTheFirstClipPlaysAsTheDefault) {
  AnimControl& control = object.Add<AnimControl>(AnimSetup{{{{"walk"}, "A", 2}, {{"idle"}, "B"}}});
  EXPECT_THAT(heard, ElementsAre("begin Default"));
  EXPECT_FALSE(control.IsPlaying("A"));
  Advance(0.25);
  EXPECT_NEAR(X(), 50, 4);
  control.Pause();
  Advance(1);
  EXPECT_NEAR(X(), 50, 4);
  control.Play();
  EXPECT_EQ(control.GetSpeed(), 2);
}

TEST_F(AnimControlTest, ComesWithTheTemplateOfItsObject) {
  ComponentKinds::Instance().Add<AnimControl, AnimSetup>("AnimControl");
  Ship("guard.json", R"({"figure": "walker.json", "components": [{"kind": "AnimControl", "fields": {
    "animations": [{"clip": ["walk"], "clipName": "round", "wrapMode": "Once"}]}}]})");
  const SceneObject& guard = Scene::Root().Spawn("guard.json");
  Advance(3);
  EXPECT_THAT(heard, ElementsAre("begin Default", "end Default"));
  EXPECT_EQ(guard.Shown<Figure>()->BonePosition("root")->x, 100);
}

TEST_F(AnimControlTest, TheFirstOfTwoNamesakesPlaysAndStrangersAreIgnored) {
  AnimControl& control = object.Add<AnimControl>();
  const AnimationClip walk{"walk"};
  control.Stop();
  control.AddClip(walk, "twin");
  control.AddClip({"idle"}, "twin");
  control.Play(walk);
  control.Play("nobody");
  EXPECT_THAT(heard, ElementsAre());
  EXPECT_THAT(log.complaints, ElementsAre("[Warn]:An animation with the name 'twin' already exists."));
  control.Play("twin");
  control.RemoveClip("twin");
  Advance(0.5);
  EXPECT_NEAR(X(), 50, 2) << "a removed entry stays current";
  EXPECT_EQ(control.GetAnimationData("twin")->clip.animation, "idle");
}

TEST_F(AnimControlTest, EachWrapModeEndsItsPassesInItsWay) {
  const struct {
    WrapMode mode;
    std::vector<std::string> heard;
    int count;
    bool playing;
    float x;
  } cases[] = {
      {WrapMode::Loop, {"loop walk", "loop walk", "loop walk"}, 3, true, 25},
      {WrapMode::Once, {"end walk"}, 1, false, 100},
      {WrapMode::ClampForever, {"end walk"}, 1, true, 100},
      {WrapMode::Default, {"end walk", "loop walk", "loop walk"}, 3, true, 25},
      {WrapMode::PingPong,
       {"loop walk", "begin walk", "loop walk", "begin walk", "loop walk", "begin walk"},
       0,
       true,
       75},
  };
  AnimControl& control = Walking(WrapMode::Loop);
  for (const auto& expected : cases) {
    SCOPED_TRACE(static_cast<int>(expected.mode));
    control.SetWrapMode("walk", expected.mode);
    control.Play("walk");
    heard.clear();
    Advance(3.3);
    EXPECT_EQ(heard, expected.heard);
    EXPECT_EQ(control.GetCurrentClipPlayCount(), expected.count);
    EXPECT_EQ(control.IsPlaying("walk"), expected.playing);
    EXPECT_NEAR(X(), expected.x, 7);
  }
}

TEST_F(AnimControlTest, AlwaysPlayReturnsToTheDefault) {
  Walking(WrapMode::Once, {.alwaysPlay = true});
  Advance(1.3);
  EXPECT_THAT(heard, ElementsAre("end walk", "begin Default"));
  EXPECT_EQ(X(), 200);
}

TEST_F(AnimControlTest, WhatAnEndListenerPlaysRunsFromItsStart) {
  AnimControl& control = Walking(WrapMode::Once);
  life.Keep(events.OnAnimationEnd.Connect([&](const AnimationData&) { control.Play("walk"); }));
  Advance(1.5);
  EXPECT_NEAR(X(), 50, 5);
  EXPECT_TRUE(control.IsPlaying("walk"));
}

TEST_F(AnimControlTest, TurnsRoundWhereItStands) {
  AnimControl& control = Walking(WrapMode::Loop);
  Advance(0.8);
  control.SetSpeed("walk", -1);
  Advance(0.2);
  EXPECT_NEAR(X(), 60, 3);
  EXPECT_EQ(control.GetSpeed(), 1);
  EXPECT_EQ(control.GetSpeed("walk"), -1);
  control.Rewind();
  Advance(0.1);
  EXPECT_NEAR(X(), 70, 4);
}

TEST_F(AnimControlTest, AFadeTakesItsSecondsAtAnySpeed) {
  AnimControl& control = Walking(WrapMode::ClampForever);
  Advance(1.1);
  control.SetSpeed("idle", -3);
  control.CrossFade("idle", 0.4f);
  Advance(0.2);
  EXPECT_NEAR(X(), 150, 5);
  EXPECT_TRUE(control.IsPlaying("walk"));
  Advance(0.25);
  EXPECT_FALSE(control.IsPlaying("walk"));
}

TEST_F(AnimControlTest, MirrorsWithoutLosingItsPlace) {
  AnimControl& control = Walking(WrapMode::Loop);
  Advance(0.3);
  control.SetMirror(false);
  EXPECT_THAT(heard, ElementsAre());
  control.SetMirror(true);
  Advance(0.2);
  EXPECT_NEAR(X(), -50, 3);
}

TEST_F(AnimControlTest, TheDebugOverlayComesAndGoesWithItsObject) {
  Display& display = Display::Instance();
  display.SetResolution({500, 200});
  const Bitmap bare = display.Screen();
  Walking(WrapMode::Loop, {.debugMode = true});
  EXPECT_FALSE(display.Screen() == bare);
  object.Destroy();
  Frame();
  EXPECT_TRUE(display.Screen() == bare);
}

}  // namespace
}  // namespace vextor
