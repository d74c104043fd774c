#include "engine/ui/Keyboard.h"

#include <utility>

#include "engine/Utf8.h"
#include "engine/device/Device.h"
#include "engine/draw/Fonts.h"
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

/// What the input cannot show cannot be typed: the system's emoji, for instance.
std::string Showable(const Element& input, std::string_view text) {
  constexpr char32_t firstPrivateLetter = 0xE000, lastPrivateLetter = 0xF8FF;
  const auto face = Fonts::Instance().Find(input.text->style.font, FontWeight::Regular);
  std::u32string letters = ToCodePoints(text);
  std::erase_if(letters, [&](char32_t letter) {
    const bool pictured = letter >= firstPrivateLetter && letter <= lastPrivateLetter;
    return !(pictured && !input.field->letterPictures.empty()) && !face->Has(letter);
  });
  return ToUtf8(letters);
}

void ReplaceAsPlayer(Element& input, size_t from, size_t count, std::string_view text) {
  input.field->selectionBegan.reset();
  const bool changed = Replace(input, from, count, text);
  KeepCaretInView(input);
  if (changed) Report(input, NodeEvent::Change);
}

void MoveCaret(Element& input, size_t to, bool selecting) {
  FieldPart& field = *input.field;
  if (!selecting) field.selectionBegan.reset();
  if (selecting && !field.selectionBegan) field.selectionBegan = field.caret;
  field.caret = to;
  KeepCaretInView(input);
}

std::string Selected(const Element& input) {
  const auto [from, to] = SelectionIn(*input.field);
  return ToUtf8(ToCodePoints(input.text->value).substr(from, to - from));
}

/// The inputs that a player could touch, in the order of the layout.
void CollectInputs(Element& element, std::vector<Element*>& inputs) {
  if (!element.Visible() || !element.touchable) return;
  if (element.field && element.field->editable) inputs.push_back(&element);
  for (const auto& child : element.children) CollectInputs(*child, inputs);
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

std::pair<size_t, size_t> SelectionIn(const FieldPart& field) {
  return std::minmax({field.caret, field.selectionBegan.value_or(field.caret)});
}

Rect CaretIn(Element& input) {
  const FieldPart& field = *input.field;
  Rect caret = input.LaidOutText().Caret(field.caret + ToCodePoints(field.composing).size());
  caret.width = caretWidth;
  return caret;
}

void KeepCaretInView(Element& input) {
  FieldPart& field = *input.field;
  const Vec2 before = field.scrolled;
  const auto follow = [](float scrolled, float begin, float end, float room, float length) {
    const float least = end - room;
    return std::clamp(std::clamp(scrolled, least, std::max(begin, least)), 0.f, std::max(length - room, 0.f));
  };
  const Vec2 room = input.TextArea().Size(), text = input.LaidOutText().Size();
  const Rect caret = CaretIn(input);
  field.scrolled = {follow(before.x, caret.x, caret.Right(), room.x, text.x + caretWidth),
                    follow(before.y, caret.y, caret.Bottom(), room.y, text.y)};
  input.Repaint();
}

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
  MoveCaret(*next.Get(), ToCodePoints(next.Get()->EditText().value).size(), /*selecting=*/false);
  Input::Instance().BeginTyping(Transform::Of({}, Vec2{1, 1} * Stage::PixelsPerUnit())(next.Bounds()));
  Report(*next.Get(), NodeEvent::FocusIn);
}

void Keyboard::Touch(const Node& node, Vec2 point) {
  if (!focused_ || node != focused_) return Focus(node);
  Element& input = *focused_.Get();
  const size_t touched = input.LaidOutText().IndexAt(node.FromRoot(point) - input.TextArea().Position());
  if (!node.Text().empty()) MoveCaret(input, touched, /*selecting=*/false);
}

void Keyboard::OnKey(const KeyEvent& event) {
  if (event.down && focused_) return Edit(event);
  if (event.key != Key::Escape || event.repeated) return;
  const bool released = std::exchange(backKeyDown_, event.down) && !event.down;
  if (!released) return;
  bool taken = false;
  Stage::Instance().backKey.Emit(taken);
  if (!taken) Stage::Instance().unusedBackKey.Emit();
}

void Keyboard::Edit(const KeyEvent& event) {
  Element& input = *focused_.Get();
  if (!input.field->composing.empty()) return;  // the keys are the input method's
  if (event.control && event.key >= Key{'a'} && event.key <= Key{'z'}) return OnShortcut(input, event);
  const size_t length = ToCodePoints(input.EditText().value).size();
  const size_t caret = input.field->caret = std::min(input.field->caret, length);
  const auto [from, to] = SelectionIn(*input.field);
  const auto step = [&, selected = from < to](size_t end, size_t next) {
    MoveCaret(input, selected && !event.shift ? end : next, event.shift);
  };
  switch (event.key) {
    case Key::Backspace:
      if (from < to) return ReplaceAsPlayer(input, from, to - from, "");
      if (caret > 0) ReplaceAsPlayer(input, caret - 1, 1, "");
      return;
    case Key::Delete: return ReplaceAsPlayer(input, from, std::max<size_t>(to - from, 1), "");
    case Key::Enter: return Report(input, NodeEvent::Submit);
    case Key::Escape: return Focus({});
    case Key::Tab: return GoOn(event.shift);
    case Key::Left: return step(from, caret - (caret > 0));
    case Key::Right: return step(to, caret + (caret < length));
    case Key::Home: return MoveCaret(input, 0, event.shift);
    case Key::End: return MoveCaret(input, length, event.shift);
    default: break;
  }
}

void Keyboard::OnShortcut(Element& input, const KeyEvent& event) {
  const auto [from, to] = SelectionIn(*input.field);
  const bool copies = event.key == Key{'c'} || event.key == Key{'x'};
  if (event.key == Key{'v'}) return Type(Device::Clipboard());
  if (event.key == Key{'a'}) {
    MoveCaret(input, 0, /*selecting=*/false);
    return MoveCaret(input, ToCodePoints(input.text->value).size(), /*selecting=*/true);
  }
  if (!copies || from == to || input.field->secret) return;
  Device::SetClipboard(Selected(input));
  if (event.key == Key{'x'}) ReplaceAsPlayer(input, from, to - from, "");
}

void Keyboard::GoOn(bool back) {
  Element* top = focused_.Get();
  while (top->parent && !top->window) top = top->parent;
  std::vector<Element*> inputs;
  CollectInputs(*top, inputs);
  const auto at = std::ranges::find(inputs, focused_.Get());
  if (at == inputs.end()) return;
  const size_t place = at - inputs.begin() + (back ? inputs.size() - 1 : 1);
  Focus(Node(*inputs[place % inputs.size()]));
}

void Keyboard::Type(std::string_view text) {
  Compose("");
  Element* input = focused_.Get();
  if (!input) return;
  const auto [from, to] = SelectionIn(*input->field);
  if (const std::string shown = Showable(*input, text); !shown.empty()) ReplaceAsPlayer(*input, from, to - from, shown);
}

void Keyboard::Compose(std::string_view text) {
  if (Element* input = focused_.Get()) {
    input->field->composing = text;
    input->EditText();
    KeepCaretInView(*input);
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
  if (const FieldPart* field = AsInput(*this)) {
    Replace(*Get(), field->caret, 0, text);
    KeepCaretInView(*Get());
  }
  return *this;
}

}  // namespace vextor
