#include "engine/ui/NodeContent.h"

#include "engine/Utf8.h"
#include "engine/draw/RichText.h"
#include "engine/scene/ParticleEffect.h"
#include "engine/ui/Element.h"
#include "engine/ui/Keyboard.h"
#include "engine/ui/Packages.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Touches.h"
#include "engine/ui/Wireframe.h"

namespace vextor {
namespace {

constexpr float promptAlpha = 0.45f;

/// What the player has typed, with what is still being composed at the caret.
std::string Typed(const FieldPart& field, const std::string& value) {
  std::u32string letters = ToCodePoints(value);
  letters.insert(std::min(field.caret, letters.size()), ToCodePoints(field.composing));
  if (field.secret) letters.assign(letters.size(), U'•');
  return ToUtf8(letters);
}

/// With tags, though it shows letter for letter, so the caret counts as ever.
std::string WithLetterPictures(std::string_view typed, std::string_view package) {
  constexpr char32_t firstPrivateLetter = 0xE000;
  std::string words;
  for (const char32_t letter : ToCodePoints(typed)) {
    const std::string address = ItemAddress(package, std::to_string(letter));
    const bool pictured = letter >= firstPrivateLetter && Packages::Instance().Supplies(address);
    words += pictured ? Format("[img]{0}[/img]", address) : EscapeTags(ToUtf8({&letter, 1}));
  }
  return words;
}

bool IsBar(const Element& element) { return element.kind == NodeKind::Bar || element.kind == NodeKind::Slider; }

/// The stretch of a gauge that its bar can fill.
Rect Track(const Element& gauge) {
  const Element* bar = gauge.Child("bar");
  const float inset = bar && !bar->wire.gridded ? bar->position.x : 0;
  return {inset, 0, gauge.size.x - 2 * inset, gauge.size.y};
}

}  // namespace

Element& Element::Title() {
  Element* title = field || (text && !wire.invented) ? nullptr : Child("title");
  return title ? title->Title() : *this;
}

Element& Element::IconHolder() {
  Element* icon = Child("icon");
  return icon ? icon->IconHolder() : *this;
}

TextPart& Element::EditText() {
  Need(text).layout.reset();
  Disarrange();
  return *text;
}

const TextLayout& Element::LaidOutText() {
  if (Need(text).layout) return *text->layout;
  TextStyle style = text->style;
  style.color = tint;
  const bool madeByCode = layouts.empty() && !wire.invented;
  style.wrap = madeByCode || text->overflow == Overflow::Wrap || text->overflow == Overflow::Grow;
  style.shrink = text->overflow != Overflow::Grow;
  if (wire.invented) StyleAsWireframe(style);
  std::string words = field ? Typed(*field, text->value) : text->value;
  const bool typed = field && !words.empty();
  if (field && !typed) {
    words = field->prompt;
    style.color.a *= promptAlpha;
  } else if (field && !field->letterPictures.empty()) {
    words = WithLetterPictures(words, field->letterPictures);
  } else if (field) {
    style.tags = false;
  }
  if (typed) style.shrink = false;  // it scrolls
  Vec2 room = TextArea().Size();
  if (text->overflow == Overflow::Grow) room.y = 0;
  if (text->widest > 0) room.x = text->widest - 2 * padding.x;
  const auto layOut = [&]() -> const TextLayout& {
    return text->layout.emplace(words, style, room,
                                [](std::string_view address) { return Packages::Instance().PictureAt(address); });
  };
  const Vec2 needed = layOut().Size();
  if (!typed || (needed.x <= room.x && needed.y <= room.y)) return *text->layout;
  // What is too long begins at the edge, however it is aligned.
  if (needed.x > room.x && !style.wrap) room.x = 0;
  if (needed.y > room.y) room.y = 0;
  return layOut();
}

Rect Element::TextArea() const {
  const Rect area =
      wire.invented ? WireframeBody(*this) : Rect{padding.x, padding.y, size.x - 2 * padding.x, size.y - 2 * padding.y};
  return field ? area.Moved(field->scrolled * -1.f) : area;
}

void Element::ShowPicture(std::string_view address) {
  Need(picture).address = address;
  picture->picture = Packages::Instance().PictureAt(address);
  Repaint();
}

double Element::Max() const { return gauge && gauge->max ? *gauge->max : IsBar(*this) ? 100 : 1; }

float Element::Share() const {
  if (!gauge || Max() <= 0) return 0;
  const auto share = static_cast<float>(gauge->value / Max());
  return share > 0 ? std::min(share, 1.f) : 0;  // also for a value that is no number
}

void ArrangeGauge(Element& gauge) {
  if (!IsBar(gauge) || gauge.wire.invented) return;
  const Rect track = Track(gauge);
  const float filled = track.width * gauge.Share();
  if (Element* bar = gauge.Child("bar")) bar->Resize({filled, bar->size.y});
  if (Element* grip = gauge.Child("grip")) grip->MoveTo({track.x + filled - grip->size.x / 2, grip->position.y});
  if (gauge.gauge->format.empty()) return;
  const TextPart& title = Need(gauge.Title().text);
  const std::string words = Format(gauge.gauge->format, std::llround(gauge.gauge->value), std::llround(gauge.Max()),
                                   std::lround(gauge.Share() * 100));
  if (!title.byCode && title.value != words) gauge.Title().EditText().value = words;
}

void Slide(Element& slider, float x) {
  const Rect track = Track(slider);
  const double exact = slider.Max() * std::clamp((x - track.x) / std::max(track.width, 1.f), 0.f, 1.f);
  const double value = slider.Max() > 1 ? std::round(exact) : exact;
  if (value == slider.gauge->value) return;
  Node(slider).Value(value);
  Report(slider, NodeEvent::Change);
}

const Node& Node::Text(std::string_view text) const {
  Element* element = Get();
  if (!element) return *this;
  element->UseAs(NodeKind::Text);
  Element& title = element->Title();
  Need(title.text).byCode = true;
  if (title.text->value == text && title.text->revealed == TextLayout::all) return *this;
  TextPart& part = title.EditText();
  part.value = text;
  part.revealed = TextLayout::all;
  if (title.field) {
    title.field->caret = ToCodePoints(text).size();
    title.field->selectionBegan.reset();
    title.field->scrolled = {};
    if (Keyboard::Find() && Keyboard::Instance().Focused().Get() == &title) KeepCaretInView(title);
  }
  return *this;
}

std::string Node::Text() const {
  const TextPart* text = *this ? Get()->Title().text.get() : nullptr;
  return text ? text->value : "";
}

Vec2 Node::TextSize() const {
  if (!*this) return {};
  Get()->Arrange();
  return Get()->Title().LaidOutText().Size();
}

const Node& Node::FontSize(float size) const {
  if (Element* element = Get()) element->Title().EditText().style.size = size;
  return *this;
}

const Node& Node::Stroke(Color color, float width) const {
  if (Element* element = Get()) {
    TextStyle& style = element->Title().EditText().style;
    style.strokeColor = color;
    style.stroke = width;
  }
  return *this;
}

bool Node::Reveal(int letters) const {
  if (!*this) return false;
  Element& title = Get()->Title();
  Need(title.text).revealed = std::max(letters, 0);
  title.Repaint();
  return title.text->revealed < title.LaidOutText().Length();
}

const Node& Node::OnLink(std::function<void(const std::string&)> handler) const {
  if (Element* element = Get()) element->Title().EditText().onLink = std::move(handler);
  return *this;
}

const Node& Node::Icon(Name address) const {
  if (Element* element = Get()) {
    element->UseAs(NodeKind::Picture);
    if (address.empty() || address != Icon()) element->IconHolder().ShowPicture(address);
    if (element->wire.invented) element->Disarrange();
  }
  return *this;
}

const Node& Node::Icon(Name package, Name picture) const {
  return Icon(picture.empty() ? "" : ItemAddress(package, picture));
}

const Node& Node::Icon(SharedPicture picture) const {
  if (Icon("")) Get()->IconHolder().picture->picture = std::move(picture);
  return *this;
}

std::string Node::Icon() const {
  const PicturePart* picture = *this ? Get()->IconHolder().picture.get() : nullptr;
  return picture ? picture->address : "";
}

const Node& Node::Value(double value) const {
  TextPart* title = Fill(value) ? Get()->Title().text.get() : nullptr;
  if (title) title->byCode = false;
  return *this;
}

const Node& Node::Fill(double value) const {
  if (Element* element = Get()) {
    element->UseAs(NodeKind::Bar);
    Need(element->gauge).value = value;
    element->Disarrange();
  }
  return *this;
}

double Node::Value() const { return *this && Get()->gauge ? Get()->gauge->value : 0; }

const Node& Node::Max(double max) const {
  if (Fill(Value())) Get()->gauge->max = max;
  return *this;
}

double Node::Max() const { return *this ? Get()->Max() : 0; }

const Node& Node::Host(std::shared_ptr<Drawable> content) const {
  Element* element = Get();
  if (!element) return *this;
  element->UseAs(NodeKind::Holder);
  HolderPart& holder = Need(element->holder);
  holder.watching = content ? content->changed.Connect([element] { element->RepaintHosted(); }) : Subscription();
  holder.content = std::move(content);
  element->Repaint();
  return *this;
}

std::shared_ptr<Drawable> Node::Hosted() const { return *this && Get()->holder ? Get()->holder->content : nullptr; }

const Node& Node::Effect(Name name, float seconds, Action done) const {
  if (!*this) return *this;
  const auto effect = std::make_shared<ParticleEffect>(Format("Effect/UIEffect/{0}.json", name));
  effect->ScaleBy(Stage::designSize.y / Stage::Size().y);
  Host(effect);
  if (seconds <= 0) return *this;
  Life().After(seconds, [holder = *this, timed = std::weak_ptr(effect), done = std::move(done)] {
    if (holder.Hosted() == timed.lock()) holder.Host(nullptr);
    if (done) done();
  });
  return *this;
}

}  // namespace vextor
