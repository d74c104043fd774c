// Uses the whole client at random: from the cold start, and from every window (docs/hunts.md).
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/device/Input.h"
#include "tests/engine/draw/Ink.h"
#include "tests/game/hunt/HuntTest.h"

namespace vextor {
namespace {

class MonkeyTest : public HuntTest {
 protected:
  struct Act {
    std::string_view name;
    int weight;
    Action run;
  };

  int Below(size_t count) { return dice.Below(count); }
  /// The finger stays down now and then, and meets whatever comes next.
  void Drag() {
    const Vec2 from = Somewhere(), to = Below(3) == 0 ? from : Anywhere();
    input.Feed(PointerEvent{PointerPhase::Down, from});
    for (const float share : {0.3f, 0.7f, 1.f}) {
      Pass(from == to ? 0.25 : 0.03);
      input.Feed(PointerEvent{PointerPhase::Move, Lerp(from, to, share)});
    }
    if (Below(5) > 0) input.Feed(PointerEvent{PointerPhase::Up, to});
  }

  void TypeSomething() {
    const std::string texts[] = {"veteran",  "7", "初来乍到",           "한글 😀", "[b]{0}%s[img]x[/img]\"\\",
                                 "\xFF\xC0", " ", std::string(300, 'w')};
    if (Below(4) == 0) input.composing.Emit("ni");
    input.typed.Emit(dice.OneOf(texts));
    input.Press(dice.OneOf(std::array{Key::Enter, Key::Backspace, Key::Left, Key::Home, Key::Delete, Key::End}));
  }

  /// So that it does not spend its life on the login page.
  void HeadForTheCity() {
    const double until = Time::Now(TimeBase::Real) + 1 + Below(12);
    const int newcomer = Below(1000);
    const std::string accounts[] = {"veteran", "pupil", Format("monkey{0}", newcomer)};
    practice::Visitor visitor(dice.OneOf(accounts), Format("猴{0}", newcomer));
    std::ignore = visitor.GoUntil([&] { return visitor.InCity() || Time::Now(TimeBase::Real) > until; });
  }

  void Resize() {
    display.SetResolution(dice.OneOf(std::array<Vec2, 5>{{{320, 180}, {390, 180}, {256, 192}, {167, 259}, {97, 31}}}));
  }

  void LeaveAndComeBack() {
    input.ReleaseAll();
    device.pauseChanged.Emit(true);
    Pass(dice.OneOf(std::array{1, 60, 90'000}));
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

  /// As often as their weights say.
  static std::vector<Act> Urn(const std::vector<Act>& acts) {
    std::vector<Act> urn;
    for (const Act& act : acts) urn.insert(urn.end(), act.weight, act);
    return urn;
  }

  void ActOnce(const std::vector<Act>& urn, std::string_view from) {
    const Act act = dice.OneOf(urn);
    Doing(Format("act {0}, from {1}: {2}", ++acted, from, act.name));
    act.run();
    for (int frames = Below(4); frames > 0; --frames) Pass(dice.OneOf(std::array{0.016, 0.016, 0.1, 0.3}));
    for (const Window* window : stage.Windows()) seen.insert(window->Name());
  }

  void Romp(int count) {
    std::vector<Act> urn = Urn(acts);
    std::ranges::copy(Urn(upheavals), std::back_inserter(urn));
    for (; count > 0 && !HasFailure(); --count) ActOnce(urn, "the cold start");
  }

  void TearDown() override {
    std::set<GameMessageDefine> requests;
    for (const ReceivedMessage& request : server.received) requests.insert(request.Id());
    std::cout << Format("{0} acts, {1} windows, {2} kinds of request, {3} restarts\n", acted, seen.size(),
                        requests.size(), restarts);
    EXPECT_THAT(log.complaints, testing::Not(testing::Contains(testing::HasSubstr("do not unregister"))));
  }

  int acted = 0;
  std::set<std::string> seen;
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
      {"back", 10, [this] { input.Press(Key::Escape); }},
      {"wait", 10, [] { Pass(0.3); }},
      {"compare pictures", 4, [this] { ComparePictures(); }},
      {"resize", 1, [this] { Resize(); }},
      {"leave and come back", 1, [this] { LeaveAndComeBack(); }},
      {"lose the connection", 1, [this] { server.CutConnections(); }},
  };

  /// These take long, and end what the monkey was at.
  const std::vector<Act> upheavals{
      {"head for the city", 8, [this] { HeadForTheCity(); }},
      {"low memory", 1, [this] { device.lowMemory.Emit(); }},
      {"restart", 1, [] { GameEngine::Instance().Restart(); }},
      {"cold start", 1, [this] { world.StopClient(), Start(); }},
  };
};

TEST_F(MonkeyTest, BreaksNothingAndLeavesNoStalePixel) {
  constexpr int half = 120;
  Start();
  Romp(half);

  input.ReleaseAll();
  GameEngine::Instance().Restart();
  Frame();
  const Result<> arrived = practice::Visitor().GoToCity();
  ASSERT_TRUE(arrived) << "what it has saved bars the way: " << arrived.error().reason;
  Romp(half);
}

class MonkeyEverywhere : public MonkeyTest, public testing::WithParamInterface<Means> {};

TEST_P(MonkeyEverywhere, BreaksNothingWhereverItStarts) {
  SignIn(GetParam());
  std::vector<Place> places = Places();
  dice.Shuffle(places);

  // Most stays are short, so that some can be long enough to get far.
  std::vector<int> shares;
  for (const Place& place : places) {
    const int chance = !place.IsWindow() ? 100 : place.kind == Place::Kind::Page ? 30 : 5;
    shares.push_back(dice.Percent(chance) ? 8 : 1);
  }

  const int all = Setting("MONKEY_ACTS", 1600) / 2;  // the other half is the other player's
  const std::vector<Act> urn = Urn(acts);
  int turnedAway = 0;
  for (size_t i = 0; i < places.size() && !HasFailure(); ++i) {
    const Place& place = places[i];
    Doing(Format("after act {0}, on the way to {1}", acted, place.name));
    Frame();  // the last act may have asked for a restart
    turnedAway += !GoTo(place);
    const int stay = std::max(1, (all - acted) * shares[i] / std::reduce(shares.begin() + i, shares.end()));
    for (int left = stay; left > 0 && !HasFailure(); --left) ActOnce(urn, place.name);
  }
  Doing("on the last way home");
  Frame();
  GoHome();
  std::cout << Format("{0} of {1} places have turned it away at once\n", turnedAway, places.size());
  EXPECT_LE(turnedAway, std::ssize(places) / 5) << "they need an opening (Openings.cpp)";
}

INSTANTIATE_TEST_SUITE_P(ForAPlayerWhoHas, MonkeyEverywhere, testing::Values(Means::Nothing, Means::Everything),
                         [](const auto& means) { return means.param == Means::Nothing ? "Nothing" : "Everything"; });

}  // namespace
}  // namespace vextor
