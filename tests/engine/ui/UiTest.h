// The fixture for tests of the UI layer.
#pragma once

#include "engine/device/Display.h"
#include "engine/device/Input.h"
#include "engine/ui/Packages.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Window.h"
#include "tests/support/EngineTest.h"

namespace vextor {

/// Shows the item "Test/<name>".
struct ItemWindow : Window {
  explicit ItemWindow(std::string_view item, std::string_view part = {}) {
    Content("Test", item, part);
    Show();
  }
};

class UiTest : public EngineTest {
 protected:
  /// Makes these members of "items" the package "Test".
  static void ShipItems(const std::string& items) { Ship("UIRes/Test/package.json", R"({"items": {)" + items + "}}"); }

  /// Empty if the tap arrived, else why not.
  std::string Tap(const Node& node) {
    const Result<> tapped = stage.Tap(node);
    return tapped ? "" : tapped.error().reason;
  }

  static void Finger(PointerPhase phase, Vec2 point) { Input::Instance().Feed(PointerEvent{phase, point}); }

  static void RightClick(Vec2 point) {
    for (const auto phase : {PointerPhase::Down, PointerPhase::Up}) {
      Input::Instance().Feed(PointerEvent{phase, point, PointerButton::Secondary});
    }
  }

  /// Down at `from` and over to `to` in a fifth of a second; the finger stays down.
  void Drag(Vec2 from, Vec2 to) {
    constexpr int frames = 12;
    Finger(PointerPhase::Down, from);
    for (int frame = 1; frame <= frames; ++frame) {
      Frame();
      Finger(PointerPhase::Move, Lerp(from, to, static_cast<float>(frame) / frames));
    }
  }

  Stage& stage = Stage::Instance();
};

}  // namespace vextor
