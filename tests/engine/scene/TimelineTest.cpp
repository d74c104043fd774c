#include "engine/scene/Scene.h"
#include "engine/scene/Timeline.h"
#include "engine/scene/TimelinePlayer.h"
#include "tests/support/EngineTest.h"

namespace vextor {
namespace {

/// Writes its life into the name of its object: "+a" started, "a0.5" a frame, "-a" stopped.
struct Mark {
  void Build(const ClipContext& context) const { context.object.name += Format("[{0}]", label); }
  void Start(const ClipContext& context) const { context.object.name += Format(" +{0}", label); }
  void Frame(const ClipContext& context) const { context.object.name += Format(" {0}{1}", label, context.time); }
  void Stop(const ClipContext& context) const { context.object.name += Format(" -{0}", label); }

  std::string label;
};

struct Call {
  void Start(const ClipContext&) const { action(); }

  Action action;
};

class TimelineTest : public EngineTest {
 protected:
  /// What happens up to the end of a frame of so many seconds.
  std::string Step(double seconds) {
    Loop::Instance().timeScale = seconds * 64;
    Loop::Instance().Step(1.0 / 64);
    return std::exchange(object.name, {});
  }

  SceneObject& object = Scene::Root().AddChild("");
  TimelinePlayer& player = object.Add<TimelinePlayer>();
  Timeline timeline{{{1, 1, Mark{"b"}}, {0, 1, Mark{"a"}}, {1.5, 0, Mark{"c"}}}};
};

TEST_F(TimelineTest, ClipsLiveInTheOrderOfTimeAndNoneIsSkipped) {
  player.Play(timeline);
  EXPECT_EQ(Step(0.5), "[c][b][a] +a a0.5");
  EXPECT_EQ(Step(1.25), " a1 -a +b b0.75 +c c0 -c");
  EXPECT_TRUE(player.Playing());
  EXPECT_EQ(Step(0.5), " b1 -b");
  EXPECT_FALSE(player.Playing());
}

TEST_F(TimelineTest, LoopsJumpsAndStops) {
  player.Play(timeline, Playback::Loop);
  Step(1.75);
  EXPECT_EQ(Step(0.5), " b1 -b +a a0.25");
  player.SetTime(1.625);
  EXPECT_EQ(Step(0.125), " a1 -a +b b0.75");
  player.SetTime(0);
  EXPECT_EQ(Step(0.25), " +a a0.25 -b");
  EXPECT_EQ(player.Time(), 0.25);
  player.Stop();
  EXPECT_EQ(Step(1), " -a");
}

TEST_F(TimelineTest, AClipMayPlayAnotherTimeline) {
  timeline.clips.push_back({0.5, 0, Call{[&] { player.Play({{{0, 1, Mark{"x"}}}}); }}});
  player.Play(timeline);
  EXPECT_EQ(Step(1.75), "[c][b][a] +a a1 -a[x]");
  EXPECT_EQ(Step(0.5), " +x x0.5");
}

TEST_F(TimelineTest, APlayEndsWithItsObjectHoweverThatGoes) {
  SceneObject& part = object.AddChild("part");
  TimelinePlayer& inner = part.Add<TimelinePlayer>();
  for (const Action& go : {Action([&] { part.SetActive(false); }), Action([&] { object.Destroy(); })}) {
    part.active = true;
    bool back = false;
    inner.Play({{{0, 1, Call{[&] { inner.AtEnd("it", [&] { back = true; }); }}}, {0, 1, Mark{"a"}}}});
    Step(0.5);
    part.name.clear();
    go();
    EXPECT_TRUE(back);
    EXPECT_EQ(part.name, " -a");
  }
}

TEST(ClipKinds, ReadFieldsByKindAndNameFaults) {
  ClipKinds kinds;
  kinds.Add<Mark>("Mark");
  const Timeline timeline = kinds.Read(R"({"clips": [["Mark", 1, 2, {"label": "hit"}], ["Mark"]]})").value();
  EXPECT_EQ(timeline.Length(), 3);
  EXPECT_EQ(timeline.clips[0].As<Mark>()->label, "hit");
  EXPECT_EQ(kinds.Read(R"({"clips": [["Mark"], ["Shake"]]})").error().reason, "clips[1]: there is no kind Shake");
  EXPECT_THAT(kinds.Read(R"({"clips": [["Mark", 0, 1, {"lable": ""}]]})").error().reason, testing::HasSubstr("lable"));
}

}  // namespace
}  // namespace vextor
