// Fingers, mouse and keys. The window feeds them in during a frame's Input step; tests and plays do so at any time.
#pragma once

#include <functional>
#include <map>
#include <optional>
#include <set>
#include <string>

#include "engine/Geometry.h"
#include "engine/Signal.h"
#include "engine/Single.h"

namespace vextor {

enum class PointerPhase { Down, Move, Up, Cancel };
enum class PointerButton { Primary, Secondary };

/// Positions are pixels of the Display.
struct PointerEvent {
  PointerPhase phase = PointerPhase::Move;
  Vec2 position;
  PointerButton button = PointerButton::Primary;
};

/// A phone's back key is Escape. Letters and digits are their small character: Key{'w'}.
enum class Key {
  Backspace = 8,
  Tab = 9,
  Enter = 13,
  Escape = 27,
  Space = 32,
  Delete = 127,
  Left,
  Right,
  Up,
  Down,
  Home,
  End
};

struct KeyEvent {
  Key key{};
  bool down = true;
  bool repeated = false;  ///< by being held
  bool control = false;   ///< the control or command key is held too
  bool shift = false;
};

class Input : public Single<Input> {
 public:
  Input() = default;

  /// Listeners hear the mouse or the first finger. A second finger cancels that one and begins a pinch, or does
  /// nothing at all where `takesPinch` says no.
  void Feed(const PointerEvent& event, int64_t finger = 0);
  void Feed(const KeyEvent& event);

  /// Down and up again.
  void Tap(Vec2 position);
  void Press(Key key);

  /// Lets go of all keys and cancels the pointer, as when the window loses the focus.
  void ReleaseAll();

  bool Touched() const { return !fingers_.empty(); }
  bool Held(Key key) const { return held_.contains(key); }
  Vec2 PointerPosition() const { return position_; }

  /// A text field at `field` has the focus: a phone shows its keyboard, an input method its candidates beside it.
  void BeginTyping(Rect field) { typingField_ = field; }
  void EndTyping() { typingField_.reset(); }
  const std::optional<Rect>& TypingField() const { return typingField_; }

  Signal<const PointerEvent&> pointer;
  Signal<const KeyEvent&> key;

  /// Notches by which the content should scroll: positive towards its right and its end.
  Signal<Vec2 /*position*/, Vec2 /*notches*/> wheel;

  /// The factor by which two fingers have spread since the last call. The wheel with the control key pinches too.
  Signal<Vec2 /*center*/, float /*factor*/> pinch;
  std::function<bool(Vec2)> takesPinch;  ///< whoever listens for pinches everywhere leaves it empty

  /// Finished text, in UTF-8.
  Signal<std::string_view> typed;

  /// What an input method is still composing; it replaces the one before, and is empty at the end.
  Signal<std::string_view> composing;

 private:
  bool Ignores(const PointerEvent& event, int64_t finger);
  void MoveFinger(int64_t finger, Vec2 position);

  std::map<int64_t, Vec2> fingers_;  // those that are down
  std::set<int64_t> ignored_;        // the others that are
  bool pinching_ = false;            // until the last finger is lifted
  Vec2 position_;
  std::set<Key> held_;
  std::optional<Rect> typingField_;
};

}  // namespace vextor
