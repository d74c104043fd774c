// Uses the whole client at random, from the cold start on. A seed always gives the same run. For a long hunt:
//   MONKEY_SEED=7 MONKEY_ACTS=20000 build/check/tests/game_tests --gtest_filter=MonkeyTest.*
#include <random>

#include "engine/Random.h"
#include "engine/Text.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/device/Input.h"
#include "tests/engine/draw/Ink.h"
#include "tests/support/GameTest.h"

namespace vextor {
namespace {

int Setting(const char* name, int otherwise) {
  const char* value = std::getenv(name);
  return ParseNumber<int>(value ? value : "").value_or(otherwise);
}

void CollectShown(const Node& node, std::vector<Node>& nodes) {
  for (const Node& child : node.Children()) {
    if (!child.OnScreen()) continue;
    nodes.push_back(child);
    CollectShown(child, nodes);
  }
}

class MonkeyTest : public GameTest {
 protected:
  struct Act {
    std::string_view name;
    int weight;
    Action run;
  };

  /// Dice of its own, so that the run does not depend on how often the game throws.
  int Below(size_t count) { return static_cast<int>(dice() % count); }
  const auto& OneOf(const auto& list) { return list[Below(std::size(list))]; }
  Vec2 PointIn(Rect area) { return area.Position() + area.Size() * Vec2{Below(100) / 100.f, Below(100) / 100.f}; }
  Vec2 Anywhere() { return PointIn({0, 0, display.Size().x, display.Size().y}); }

  /// A pixel of a button, a row or an input that nothing covers; if none is found, any.
  Vec2 Somewhere() {
    std::vector<Node> nodes;
    CollectShown(Stage::Root(), nodes);
    std::erase_if(nodes, [](const Node& node) {
      return node.Kind() != NodeKind::Button && node.Kind() != NodeKind::Input && node.RowIndex() < 0;
    });
    for (size_t tries = std::min<size_t>(nodes.size() * 2, 30); tries > 0; --tries) {
      const Node& node = OneOf(nodes);
      const Vec2 point = PointIn(node.Bounds());
      for (Node hit = stage.HitTest(point); hit; hit = hit.Parent()) {
        if (hit == node) return point * Stage::PixelsPerUnit();
      }
    }
    return Anywhere();
  }

  /// The finger stays down now and then, and meets whatever comes next.
  void Drag() {
    const Vec2 from = Somewhere(), to = Below(3) == 0 ? from : Anywhere();
    input.Feed(PointerEvent{PointerPhase::Down, from});
    for (const float share : {0.3f, 0.7f, 1.f}) {
      Loop::Instance().Step(from == to ? 0.25 : 0.03);
      input.Feed(PointerEvent{PointerPhase::Move, Lerp(from, to, share)});
    }
    if (Below(5) > 0) input.Feed(PointerEvent{PointerPhase::Up, to});
  }

  void TypeSomething() {
    const std::string texts[] = {"veteran",  "7", "初来乍到",           "한글 😀", "[b]{0}%s[img]x[/img]\"\\",
                                 "\xFF\xC0", " ", std::string(300, 'w')};
    if (Below(4) == 0) input.composing.Emit("ni");
    input.typed.Emit(OneOf(texts));
    input.Press(OneOf(std::array{Key::Enter, Key::Backspace, Key::Left, Key::Home, Key::Delete, Key::End}));
  }

  /// So that it does not spend its life on the login page.
  void HeadForTheCity() {
    const double until = Time::Now(TimeBase::Real) + 1 + Below(12);
    const int newcomer = Below(1000);
    practice::Visitor visitor(Below(2) == 0 ? "veteran" : Format("monkey{0}", newcomer), Format("猴{0}", newcomer));
    std::ignore = visitor.GoUntil([&] { return visitor.InCity() || Time::Now(TimeBase::Real) > until; });
  }

  void Resize() {
    display.SetResolution(OneOf(std::array<Vec2, 5>{{{640, 360}, {780, 360}, {512, 384}, {333, 517}, {97, 31}}}));
  }

  void LeaveAndComeBack() {
    input.ReleaseAll();
    device.pauseChanged.Emit(true);
    Loop::Instance().Step(OneOf(std::array{1, 60, 90'000}));
    device.pauseChanged.Emit(false);
  }

  void ComparePictures() {
    const Bitmap piecewise = display.Screen();
    display.Invalidate();
    constexpr int rounding = 4;
    if (Difference(piecewise, display.Screen()) <= rounding) return;
    const Path folder = practice::PracticeWorld::Folder().parent_path() / "build/shots";
    EXPECT_TRUE(WriteFile(folder / "monkey-piecewise.png", piecewise.Png().value()));
    EXPECT_TRUE(display.SavePng(folder / "monkey-whole.png"));
    ADD_FAILURE() << "something has changed without being painted again; see " << folder;
  }

  void Romp(int count) {
    std::vector<const Act*> urn;
    for (const Act& act : acts) urn.insert(urn.end(), act.weight, &act);
    for (int number = 1; number <= count; ++number) {
      const Act& act = *OneOf(urn);
      act.run();
      for (int frames = Below(4); frames > 0; --frames) Frame();
      ASSERT_FALSE(HasFailure()) << Format("seed {0}, act {1}: {2}", seed, number, act.name);
    }
  }

  const int seed = Setting("MONKEY_SEED", 1);
  std::mt19937 dice{static_cast<uint32_t>(seed)};
  Stage& stage = Stage::Instance();
  Input& input = Input::Instance();
  Display& display = Display::Instance();
  Device& device = Device::Instance();

  const std::vector<Act> acts{
      {"tap", 100, [this] { input.Tap(Somewhere()); }},
      {"tap blindly", 10, [this] { input.Tap(Anywhere()); }},
      {"tap twice in a frame", 10, [this] { input.Tap(Somewhere()), input.Tap(input.PointerPosition()); }},
      {"drag", 20, [this] { Drag(); }},
      {"wheel", 4,
       [this] {
         input.wheel.Emit(Somewhere(), {0, 3});
       }},
      {"type", 10, [this] { TypeSomething(); }},
      {"back", 20, [this] { input.Press(Key::Escape); }},
      {"wait", 15, [this] { Loop::Instance().Step(0.3); }},
      {"head for the city", 8, [this] { HeadForTheCity(); }},
      {"compare pictures", 15, [this] { ComparePictures(); }},
      {"resize", 2, [this] { Resize(); }},
      {"leave and come back", 1, [this] { LeaveAndComeBack(); }},
      {"low memory", 1, [this] { device.lowMemory.Emit(); }},
      {"lose the connection", 1, [this] { server.CutConnections(); }},
      {"restart", 1, [] { GameEngine::Instance().Restart(); }},
      {"cold start", 1, [this] { world.StopClient(), Start(); }},
  };
};

TEST_F(MonkeyTest, BreaksNothingAndLeavesNoStalePixel) {
  const int half = Setting("MONKEY_ACTS", 240) / 2;
  Random::Seed(seed);
  display.SetResolution({640, 360});
  Start();
  ASSERT_NO_FATAL_FAILURE(Romp(half));

  input.ReleaseAll();
  GameEngine::Instance().Restart();
  Frame();
  const Result<> arrived = practice::Visitor().GoToCity();
  ASSERT_TRUE(arrived) << "what it has saved bars the way: " << arrived.error().reason;
  Romp(half);
  EXPECT_THAT(log.complaints, testing::Not(testing::Contains(testing::HasSubstr("do not unregister"))));
}

}  // namespace
}  // namespace vextor
