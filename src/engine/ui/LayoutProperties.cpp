// The properties of a layout's node, one row each. All of them may differ from page to page.
#include <sstream>

#include "engine/ui/Element.h"
#include "engine/ui/LayoutValue.h"
#include "engine/ui/Packages.h"

namespace vextor {
namespace {

using Value = const LayoutValue&;

// The parts of an element, to be changed.
Element& Self(Element& element) {
  element.Disarrange();
  if (element.text) element.text->layout.reset();
  return element;
}
Element& TitleOf(Element& element) { return Self(element.Title()); }
Paint& BoxOf(Element& element) { return Need(Self(element).box); }
TextPart& TextOf(Element& element) { return element.Title().EditText(); }
TextStyle& StyleOf(Element& element) { return TextOf(element).style; }
PicturePart& PictureOf(Element& element) { return Need(Self(element.IconHolder()).picture); }
GaugePart& GaugeOf(Element& element) { return Need(Self(element).gauge); }
FieldPart& FieldOf(Element& element) { return Need(Self(element).field); }
FlowPart& FlowOf(Element& element) { return Need(Self(element).flow); }
ScrollPart& ScrollOf(Element& element) { return Need(Self(element).scroll); }

/// Sets what `get` reads to what `make` answers at that moment.
template <class Get, class Put, class Make>
Setter Setting(Get get, Put put, Make make) {
  return [=](Element& element, std::vector<Undo>* undos) {
    if (undos) undos->push_back([put, before = get(element)](Element& changed) { put(changed, before); });
    put(element, make());
  };
}

template <class Part, class T>
Setter Set(Part& (*part)(Element&), T Part::*member, std::type_identity_t<T> value) {
  return [=](Element& element, std::vector<Undo>* undos) {
    T& field = part(element).*member;
    if (undos) undos->push_back([=, before = field](Element& changed) { part(changed).*member = before; });
    field = value;
  };
}

template <auto part, auto member>
Setter Plain(Value value) {
  return Set(part, member, value.As<std::remove_reference_t<decltype(part(std::declval<Element&>()).*member)>>());
}

Setter Both(Setter first, Setter second) {
  return [=](Element& element, std::vector<Undo>* undos) {
    first(element, undos);
    second(element, undos);
  };
}

template <class T>
T OneOf(Value value, std::string_view word, std::initializer_list<std::pair<std::string_view, T>> choices) {
  for (const auto& [name, meaning] : choices) {
    if (name == word) return meaning;
  }
  value.Reject(Format("unknown word \"{0}\"", word));
}

Anchor ReadSides(Value value) {
  using enum Follow;
  Anchor sides;
  std::istringstream words(value.As<std::string>());
  for (std::string word; words >> word;) {
    const auto side = OneOf<Anchor>(value, word,
                                    {{"left", {Start}},
                                     {"center", {Middle}},
                                     {"right", {End}},
                                     {"wide", {Both}},
                                     {"top", {Nothing, Start}},
                                     {"middle", {Nothing, Middle}},
                                     {"bottom", {Nothing, End}},
                                     {"tall", {Nothing, Both}},
                                     {"fill", {Both, Both}}});
    sides = {std::max(sides.x, side.x), std::max(sides.y, side.y)};
  }
  return sides;
}

/// An axis that is not named keeps its default.
Setter ReadAnchor(Value value) {
  const auto put = [](Element& element, Anchor to) {
    if (to.x != Follow::Nothing) element.anchor.x = to.x;
    if (to.y != Follow::Nothing) element.anchor.y = to.y;
  };
  return Setting([](Element& element) { return element.anchor; }, put, [sides = ReadSides(value)] { return sides; });
}

Setter ReadAlign(Value value) {
  const Anchor sides = ReadSides(value);
  const auto along = [](Follow side, Align otherwise) {
    return side == Follow::Start    ? Align::Start
           : side == Follow::Middle ? Align::Center
           : side == Follow::End    ? Align::End
                                    : otherwise;
  };
  return Both(Set(StyleOf, &TextStyle::align, along(sides.x, Align::Start)),
              Set(StyleOf, &TextStyle::verticalAlign, along(sides.y, Align::Center)));
}

Setter ReadPosition(Value value) {
  return Setting([](Element& element) { return element.position - element.drift.Position(); },
                 [](Element& element, Vec2 to) { element.MoveTo(to + element.drift.Position()); },
                 [to = value.As<Vec2>()] { return to; });
}

Setter ReadSize(Value value) {
  return Setting([](Element& element) { return element.size - element.drift.Size(); },
                 [](Element& element, Vec2 to) { element.Resize(to + element.drift.Size()); },
                 [to = value.As<Vec2>()] { return to; });
}

/// One number stands for both axes.
Vec2 ReadPair(Value value) {
  return value.Json().is_number() ? Vec2{value.As<float>(), value.As<float>()} : value.As<Vec2>();
}

template <Gradient gradient>
Setter ReadFill(Value value) {
  const auto colors = value.Exactly(value.Json().is_array() ? 2 : 1);
  const auto to = colors.size() == 2 ? std::optional(colors[1].AsColor()) : std::nullopt;
  return Both(Set(BoxOf, &Paint::fill, colors[0].AsColor()),
              Both(Set(BoxOf, &Paint::fillTo, to), Set(BoxOf, &Paint::gradient, gradient)));
}

Setter ReadBorder(Value value) {
  const auto parts = value.Exactly(2);
  return Both(Set(BoxOf, &Paint::border, parts[0].AsColor()), Set(BoxOf, &Paint::borderWidth, parts[1].As<float>()));
}

Setter ReadShadow(Value value) {
  const auto parts = value.Exactly(3);
  return Set(BoxOf, &Paint::shadow, {parts[0].AsColor(), {0, parts[2].As<float>()}, parts[1].As<float>()});
}

Setter ReadStroke(Value value) {
  const auto parts = value.Exactly(2);
  return Both(Set(StyleOf, &TextStyle::strokeColor, parts[0].AsColor()),
              Set(StyleOf, &TextStyle::stroke, parts[1].As<float>()));
}

/// Answers the text in the language of the moment.
std::function<std::string()> ReadWords(Value value) {
  if (!value.Json().is_object()) {
    return [text = value.As<std::string>()] { return Packages::Instance().Translate(text); };
  }
  struct Words {
    std::string cn;
    std::optional<std::string> tw, kr;
  };
  return [words = value.As<Words>()] {
    const std::string& language = Packages::Instance().language;
    const auto& own = language == "tw" ? words.tw : language == "kr" ? words.kr : std::nullopt;
    return own ? *own : Packages::Instance().Translate(words.cn);
  };
}

template <auto part, auto member>
Setter Worded(Value value) {
  return Setting([](Element& element) { return part(element).*member; },
                 [](Element& element, const std::string& text) { part(element).*member = text; }, ReadWords(value));
}

Setter ReadPicture(Value value) {
  return Setting([](Element& element) { return PictureOf(element).address; },
                 [](Element& element, const std::string& address) { element.IconHolder().ShowPicture(address); },
                 [address = value.AsAddress()] { return address.empty() ? "" : "ui://" + address; });
}

Setter ReadOptions(Value value) {
  std::vector<std::function<std::string()>> options;
  for (Value option : value.Elements()) options.push_back(ReadWords(option));
  return Setting([](Element& element) { return Need(element.choice).options; },
                 [](Element& element, const Node::Names& names) { Node(element).Options(names); },
                 [options] {
                   Node::Names names;
                   for (const auto& option : options) names.push_back(option());
                   return names;
                 });
}

Setter ReadFillFrom(Value value) {
  using enum FillDirection;
  return Set(
      GaugeOf, &GaugePart::direction,
      OneOf<FillDirection>(value, value.As<std::string>(),
                           {{"left", Right}, {"right", Left}, {"top", Down}, {"bottom", Up}, {"clock", Clockwise}}));
}

const std::map<std::string_view, Setter (*)(Value)> properties{
    {"at", ReadPosition},
    {"size", ReadSize},
    {"anchor", ReadAnchor},
    {"pivot", [](Value v) { return Set(Self, &Element::pivot, ReadPair(v)); }},
    {"scale", [](Value v) { return Set(Self, &Element::scale, ReadPair(v)); }},
    {"padding", [](Value v) { return Set(Self, &Element::padding, ReadPair(v)); }},
    {"turn", Plain<Self, &Element::turn>},
    {"alpha", Plain<Self, &Element::alpha>},
    {"gray", Plain<Self, &Element::grayed>},
    {"shown", Plain<Self, &Element::shown>},
    {"order", Plain<Self, &Element::order>},
    {"clip", Plain<Self, &Element::clips>},
    {"touchable", Plain<Self, &Element::touchable>},
    {"opaque", Plain<Self, &Element::opaque>},
    {"mode", Plain<Self, &Element::mode>},
    {"sound", Plain<Self, &Element::sound>},

    {"fill", ReadFill<Gradient::Down>},
    {"fillAcross", ReadFill<Gradient::Right>},
    {"fillOutward", ReadFill<Gradient::Outward>},
    {"radius", Plain<BoxOf, &Paint::radius>},
    {"border", ReadBorder},
    {"shadow", ReadShadow},

    {"text", Worded<TextOf, &TextPart::value>},
    {"color", [](Value v) { return Set(TitleOf, &Element::tint, v.AsColor()); }},
    {"font", Plain<StyleOf, &TextStyle::font>},
    {"fontSize", Plain<StyleOf, &TextStyle::size>},
    {"bold", Plain<StyleOf, &TextStyle::bold>},
    {"lineSpacing", Plain<StyleOf, &TextStyle::lineSpacing>},
    {"letterSpacing", Plain<StyleOf, &TextStyle::letterSpacing>},
    {"stroke", ReadStroke},
    {"align", ReadAlign},
    {"overflow", Plain<TextOf, &TextPart::overflow>},

    {"picture", ReadPicture},
    {"fit", Plain<PictureOf, &PicturePart::fit>},
    {"slice", Plain<PictureOf, &PicturePart::slice>},

    {"value", Plain<GaugeOf, &GaugePart::value>},
    {"max", Plain<GaugeOf, &GaugePart::max>},
    {"format", Plain<GaugeOf, &GaugePart::format>},
    {"fillFrom", ReadFillFrom},

    {"prompt", Worded<FieldOf, &FieldPart::prompt>},
    {"secret", Plain<FieldOf, &FieldPart::secret>},
    {"maxLength", Plain<FieldOf, &FieldPart::maxLength>},
    {"letterPictures", Plain<FieldOf, &FieldPart::letterPictures>},
    {"options", ReadOptions},

    {"row", [](Value v) { return Set(Self, &Element::rowItem, v.AsAddress()); }},
    {"flow", Plain<FlowOf, &FlowPart::kind>},
    {"gap", [](Value v) { return Set(FlowOf, &FlowPart::gap, ReadPair(v)); }},
    {"columns", Plain<FlowOf, &FlowPart::columns>},
    {"justify", Plain<FlowOf, &FlowPart::justify>},
    {"scroll", Plain<ScrollOf, &ScrollPart::axes>},
};

}  // namespace

Setter ReadProperty(std::string_view key, const LayoutValue& value) {
  const auto property = properties.find(key);
  if (property == properties.end()) value.Reject("unknown key");
  return property->second(value);
}

}  // namespace vextor
