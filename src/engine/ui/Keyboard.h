// The input that has the focus, and what keys and typed text do to it.
#pragma once

#include "engine/device/Input.h"
#include "engine/ui/Node.h"

namespace vextor {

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
  void Type(std::string_view text);
  void Compose(std::string_view text);

  Node focused_;
  bool backKeyDown_ = false;  // since a moment when no input had the focus
  Lifetime life_;
};

}  // namespace vextor
