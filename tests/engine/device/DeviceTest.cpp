#include <SDL.h>

#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/device/Input.h"
#include "engine/draw/Picture.h"
#include "engine/time/Lifetime.h"
#include "tests/engine/draw/Ink.h"
#include "tests/support/EngineTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;

/// Writes down what listeners of the input hear.
struct Heard {
  Heard() {
    Input& input = Input::Instance();
    life.Keep(input.pointer.Connect([this](const PointerEvent& event) {
      constexpr const char* phases[] = {"down", "move", "up", "cancel"};
      lines.push_back(Format("{0} {1},{2}", phases[static_cast<int>(event.phase)], event.position.x, event.position.y));
    }));
    life.Keep(input.pinch.Connect(
        [this](Vec2 center, float factor) { lines.push_back(Format("pinch {0} at {1}", factor, center.x)); }));
    life.Keep(input.key.Connect(
        [this](const KeyEvent& event) { lines.push_back(Format("key {0} {1}", event.key, event.down)); }));
    life.Keep(Device::Instance().pauseChanged.Connect(
        [this](bool paused) { lines.push_back(Format("paused {0}", paused)); }));
  }

  std::vector<std::string> lines;
  Lifetime life;
};

using DeviceTest = EngineTest;

TEST_F(DeviceTest, ASecondFingerTurnsATouchIntoAPinchUntilBothAreLifted) {
  Heard heard;
  Input& input = Input::Instance();
  input.takesPinch = nullptr;
  input.Feed({PointerPhase::Down, {100, 0}}, 7);
  input.Feed({PointerPhase::Down, {200, 0}}, 8);
  input.Feed({PointerPhase::Move, {300, 0}}, 8);
  input.Feed({PointerPhase::Up, {300, 0}}, 8);
  input.Feed({PointerPhase::Move, {90, 0}}, 7);
  input.Feed({PointerPhase::Up, {90, 0}}, 7);
  input.Tap({5, 6});
  EXPECT_THAT(heard.lines, ElementsAre("down 100,0", "cancel 100,0", "pinch 2 at 200", "down 5,6", "up 5,6"));
}

TEST_F(DeviceTest, TheDisplayPaintsOnlyWhatChangedAndOnlyWhenAsked) {
  Display& display = Display::Instance();
  Color color = red;
  int paints = 0;
  const Subscription front = display.OnPaint(DisplayLayer::Ui, [&](const Canvas& canvas) {
    canvas.Box({0, 0, 400, 100}, {.fill = color});
    ++paints;
  });
  const Subscription back = display.OnPaint(DisplayLayer::Scene, [](const Canvas& canvas) { canvas.Clear(white); });
  Advance(1);
  EXPECT_EQ(paints, 0);
  display.Screen();
  display.Screen();
  EXPECT_EQ(paints, 1);

  color = blue;
  for (const Rect area : {Rect{10, 10, 20, 20}, Rect{25, 25, 20, 20}, Rect{300, 10, 20, 20}, Rect{-90, 0, 9, 9}})
    display.Invalidate(area);
  const Bitmap& screen = display.Screen();
  EXPECT_EQ(paints, 3) << "overlapping areas are painted as one";
  EXPECT_EQ(screen.At(40, 40), blue);
  EXPECT_EQ(screen.At(310, 20), blue);
  EXPECT_EQ(screen.At(150, 20), red);
}

TEST_F(DeviceTest, ThePictureOfTheScreenHasItsResolution) {
  Display& display = Display::Instance();
  int resizes = 0;
  const Subscription resized = display.resized.Connect([&] { ++resizes; });
  const Subscription painter = display.OnPaint(DisplayLayer::Ui, [](const Canvas& canvas) { canvas.Clear(red); });
  display.SetResolution({65, 36});
  display.SetResolution({65, 36});
  display.SavePng(folder / "shots/red.png").value();
  const Picture shot = Picture::Decode(ReadFile(folder / "shots/red.png").value()).value();
  EXPECT_EQ(resizes, 1);
  EXPECT_EQ(shot.Size(), (Vec2{65, 36}));
  EXPECT_EQ(shot.Pixels(65, 36).At(64, 35), red);
}

TEST_F(DeviceTest, OpensOnlyWebAddresses) {
  for (const char* address : {"file:///etc/passwd", "--help", "javascript:a()", "http://a\nb", ""}) {
    EXPECT_FALSE(Device::OpenUrl(address)) << address;
  }
  EXPECT_TRUE(Device::OpenUrl("https://example.org/news?a=1"));
  EXPECT_THAT(Device::OpenedUrls(), ElementsAre("https://example.org/news?a=1"));
}

/// The real window's code, on a video driver that shows nothing.
class WindowedTest : public testing::Test {
 protected:
  WindowedTest() { Open(); }

  void Open() {
    platform.reset();
    SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "dummy", SDL_HINT_OVERRIDE);
    SDL_SetHintWithPriority(SDL_HINT_AUDIODRIVER, "dummy", SDL_HINT_OVERRIDE);
    platform.emplace(PlatformOptions{
        .folders = {folder / "a", folder / "b", folder / "c"}, .headless = false, .screenSize = {200, 100}});
  }
  static void Happen(SDL_Event event) {
    SDL_PushEvent(&event);
    Loop::Instance().Step(0.01);
  }

  ScratchFolder folder;
  std::optional<Platform> platform;
};

TEST_F(WindowedTest, PassesOnInputInPixelsOfTheScreenAndNoticesOnce) {
  Heard heard;
  Display::Instance().SetResolution({100, 50});
  Happen({.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_AC_BACK}}});
  Happen({.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_LEFT, .x = 40, .y = 20}});
  EXPECT_TRUE(Input::Instance().Held(Key::Escape));
  Happen({.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_FOCUS_LOST}});
  EXPECT_FALSE(Input::Instance().Held(Key::Escape));
  Happen({.tfinger = {.type = SDL_FINGERDOWN, .x = 0.5f, .y = 0.5f}});
  Happen({.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_MINIMIZED}});
  Happen({.type = SDL_APP_WILLENTERBACKGROUND});
  Happen({.type = SDL_APP_DIDENTERFOREGROUND});
  EXPECT_THAT(heard.lines,
              ElementsAre("key 27 True", "down 20,10", "cancel 20,10", "down 50,25", "paused True", "paused False"));
  Happen({.type = SDL_QUIT});
  EXPECT_TRUE(Loop::Instance().Quitting());
}

TEST_F(WindowedTest, PaintsNothingWhileItIsHiddenAndCatchesUpAfterwards) {
  int painted = 0;
  const Subscription painter = Display::Instance().OnPaint(DisplayLayer{}, [&](const Canvas&) { ++painted; });
  Happen({.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_MINIMIZED}});
  EXPECT_EQ(painted, 0);
  Happen({.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_RESTORED}});
  EXPECT_EQ(painted, 1);
}

TEST_F(WindowedTest, AsksTheSystemAndKeepsItsIdFromStartToStart) {
  const std::string id = Device::Facts().id;
  EXPECT_NE(id, DeviceFacts{}.id);
  EXPECT_GT(Device::Memory().allocated, 1'000'000);
  Open();
  EXPECT_EQ(Device::Facts().id, id);
}

}  // namespace
}  // namespace vextor
