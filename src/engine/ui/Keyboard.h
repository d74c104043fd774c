// The input that has the focus, and what keys and typed text do to it.
#pragma once

#include "engine/device/Input.h"
#include "engine/ui/Node.h"

namespace vextor {

struct Element;
struct FieldPart;

constexpr float caretWidth = 2;

/// In the input's text, behind what is being composed.
Rect CaretIn(Element& input);

/// Scrolls an input that its text does not fit into.
void KeepCaretInView(Element& input);

/// From the first letter to behind the last; nothing between them if none is selected.
std::pair<size_t, size_t> SelectionIn(const FieldPart& field);

class Keyboard : public Single<Keyboard> {
 public:
  Keyboard();

  Node Focused() const { return focused_; }

  /// Any other node than an editable input takes the focus away.
  void Focus(const Node& node);

  /// A finger has come down on `node`, at a point of the root.
  void Touch(const Node& node, Vec2 point);

 private:
  void OnKey(const KeyEvent& event);
  void Edit(const KeyEvent& event);
  void OnShortcut(Element& input, const KeyEvent& event);
  /// To the next input of the window, or the one before.
  void GoOn(bool back);
  void Type(std::string_view text);
  void Compose(std::string_view text);

  Node focused_;
  bool backKeyDown_ = false;  // since a moment when no input had the focus
  Lifetime life_;
};

}  // namespace vextor
