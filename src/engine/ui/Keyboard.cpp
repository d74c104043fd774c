#include "engine/ui/Keyboard.h"

#include <utility>

#include "engine/Utf8.h"
#include "engine/device/Device.h"
#include "engine/ui/Element.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Touches.h"

namespace vextor {
namespace {

/// Puts as much of `text` as the input has room for in place of `count` letters from `from`; tells whether that changed
/// it.
bool Replace(Element& input, size_t from, size_t count, std::string_view text) {
  FieldPart& field = *input.field;
  std::u32string letters = ToCodePoints(Need(input.text).value), added = ToCodePoints(text);
  from = std::min(from, letters.size());
  letters.erase(from, count);
  std::erase_if(added, [](char32_t letter) { return letter < U' '; });
  if (const auto most = static_cast<size_t>(field.maxLength); most > 0)
    added = added.substr(0, most - std::min(most, letters.size()));
  field.caret = from + added.size();
  const std::string value = ToUtf8(letters.insert(from, added));
  return std::exchange(input.EditText().value, value) != value;
}

void ReplaceAsPlayer(Element& input, size_t from, size_t count, std::string_view text) {
  if (Replace(input, from, count, text)) Report(input, NodeEvent::Change);
}

/// The input that the code takes the node for, to be changed; null for an empty handle.
FieldPart* AsInput(const Node& node) {
  Element* input = node.Get();
  if (!input) return nullptr;
  input->UseAs(NodeKind::Input);
  input->EditText();
  return &Need(input->field);
}

}  // namespace

Keyboard::Keyboard() {
  Input& input = Input::Instance();
  life_.Keep(input.key.Connect([this](const KeyEvent& event) { OnKey(event); }));
  life_.Keep(input.typed.Connect([this](std::string_view text) { Type(text); }));
  life_.Keep(input.composing.Connect([this](std::string_view text) { Compose(text); }));
  life_.Keep(Loop::Instance().On(FrameStep::Late, [this] {
    if (Input::Instance().TypingField() && !focused_.OnScreen()) Focus({});
  }));
}

void Keyboard::Focus(const Node& node) {
  const Node next = node && node.Get()->field && node.Get()->field->editable ? node : Node();
  if (!next) Input::Instance().EndTyping();
  if (next == focused_) return;
  Compose("");
  if (Element* before = std::exchange(focused_, next).Get()) Report(*before, NodeEvent::FocusOut);
  if (!next || focused_ != next) return;
  next.Get()->field->caret = ToCodePoints(next.Get()->EditText().value).size();
  Input::Instance().BeginTyping(Transform::Of({}, Vec2{1, 1} * Stage::PixelsPerUnit())(next.Bounds()));
  Report(*next.Get(), NodeEvent::FocusIn);
}

void Keyboard::Touch(const Node& node, Vec2 point) {
  if (!focused_ || node != focused_) return Focus(node);
  Element& input = *focused_.Get();
  if (!node.Text().empty())
    input.field->caret = input.LaidOutText().IndexAt(node.FromRoot(point) - input.TextArea().Position());
  input.Repaint();
}

void Keyboard::OnKey(const KeyEvent& event) {
  if (event.down && focused_) return Edit(event);
  if (event.key != Key::Escape || event.repeated) return;
  const bool released = std::exchange(backKeyDown_, event.down) && !event.down;
  if (released) Stage::Instance().backKey.Emit();
}

void Keyboard::Edit(const KeyEvent& event) {
  Element& input = *focused_.Get();
  if (!input.field->composing.empty()) return;  // the keys are the input method's
  const size_t length = ToCodePoints(input.EditText().value).size();
  size_t& caret = input.field->caret = std::min(input.field->caret, length);
  if (event.control && event.key == Key{'v'}) return Type(Device::Clipboard());
  switch (event.key) {
    case Key::Backspace: return caret > 0 ? ReplaceAsPlayer(input, caret - 1, 1, "") : void();
    case Key::Delete: return ReplaceAsPlayer(input, caret, 1, "");
    case Key::Enter: return Report(input, NodeEvent::Submit);
    case Key::Escape: return Focus({});
    case Key::Left: caret -= caret > 0; break;
    case Key::Right: caret += caret < length; break;
    case Key::Home: caret = 0; break;
    case Key::End: caret = length; break;
    default: break;
  }
}

void Keyboard::Type(std::string_view text) {
  Compose("");
  if (Element* input = focused_.Get()) ReplaceAsPlayer(*input, input->field->caret, 0, text);
}

void Keyboard::Compose(std::string_view text) {
  if (Element* input = focused_.Get()) {
    input->field->composing = text;
    input->EditText();
  }
}

const Node& Node::Input(int maxLength) const {
  if (FieldPart* field = AsInput(*this); field && maxLength > 0) field->maxLength = maxLength;
  return *this;
}

const Node& Node::Secret(bool secret) const {
  if (FieldPart* field = AsInput(*this)) field->secret = secret;
  return *this;
}

const Node& Node::Editable(bool editable) const {
  if (FieldPart* field = AsInput(*this)) field->editable = editable;
  if (!editable && *this && Keyboard::Instance().Focused() == *this) Keyboard::Instance().Focus({});
  return *this;
}

const Node& Node::Prompt(std::string_view prompt) const {
  if (FieldPart* field = AsInput(*this)) field->prompt = prompt;
  return *this;
}

std::string Node::Prompt() const { return *this && Get()->field ? Get()->field->prompt : ""; }

const Node& Node::Focus() const {
  if (*this) Keyboard::Instance().Focus(*this);
  return *this;
}

const Node& Node::Insert(std::string_view text) const {
  if (const FieldPart* field = AsInput(*this)) Replace(*Get(), field->caret, 0, text);
  return *this;
}

}  // namespace vextor
