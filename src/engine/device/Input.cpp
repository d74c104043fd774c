#include "engine/device/Input.h"

#include <utility>

namespace vextor {

bool Input::Ignores(const PointerEvent& event, int64_t finger) {
  if (event.phase == PointerPhase::Down) {
    const bool second = !pinching_ && !fingers_.empty() && !fingers_.contains(finger);
    ignored_.erase(finger);
    if (second && takesPinch && !takesPinch(event.position)) ignored_.insert(finger);
  }
  const bool lifted = event.phase == PointerPhase::Up || event.phase == PointerPhase::Cancel;
  return lifted ? ignored_.erase(finger) > 0 : ignored_.contains(finger);
}

void Input::Feed(const PointerEvent& event, int64_t finger) {
  if (event.button == PointerButton::Primary && Ignores(event, finger)) return;
  const bool wasPinching = pinching_;
  if (event.button == PointerButton::Primary) {
    if (event.phase == PointerPhase::Down) {
      fingers_[finger] = event.position;
      pinching_ = pinching_ || fingers_.size() > 1;
    } else if (event.phase != PointerPhase::Move) {
      fingers_.erase(finger);
      pinching_ = pinching_ && !fingers_.empty();
    } else if (fingers_.contains(finger)) {
      MoveFinger(finger, event.position);
    }
  }
  if (wasPinching) return;
  if (pinching_) return pointer.Emit({PointerPhase::Cancel, position_});
  position_ = event.position;
  pointer.Emit(event);
}

void Input::MoveFinger(int64_t finger, Vec2 position) {
  const Vec2 from = std::exchange(fingers_[finger], position);
  if (fingers_.size() != 2) return;
  const Vec2 other = (fingers_.begin()->first == finger ? *fingers_.rbegin() : *fingers_.begin()).second;
  const float before = (from - other).Length(), now = (position - other).Length();
  if (before > 0 && now > 0) pinch.Emit((position + other) / 2, now / before);
}

void Input::Feed(const KeyEvent& event) {
  if (event.down) {
    held_.insert(event.key);
  } else {
    held_.erase(event.key);
  }
  key.Emit(event);
}

void Input::Tap(Vec2 position) {
  Feed(PointerEvent{PointerPhase::Down, position});
  Feed(PointerEvent{PointerPhase::Up, position});
}

void Input::Press(Key pressed) {
  Feed(KeyEvent{.key = pressed});
  Feed(KeyEvent{.key = pressed, .down = false});
}

void Input::ReleaseAll() {
  held_.clear();  // silently: letting go of the back key would act on it
  ignored_.clear();
  while (!fingers_.empty()) Feed({PointerPhase::Cancel, position_}, fingers_.begin()->first);
}

}  // namespace vextor
