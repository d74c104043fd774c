// Reads the theme and the items of a package.
#include <charconv>

#include "engine/draw/Paint.h"
#include "engine/ui/LayoutValue.h"

namespace vextor {
namespace {

constexpr int deepestStyle = 8;

Condition ReadCondition(const std::string& text, const LayoutValue& place) {
  if (text == "selected" || text == "unselected") {
    return {std::string(buttonController), {std::string(text == "selected" ? selectedPage : unselectedPage)}};
  }
  const size_t equals = text.find('=');
  if (equals == std::string::npos) place.Reject("a condition reads \"controller=page\"");
  Condition condition{text.substr(0, equals)};
  for (size_t start = equals + 1, end = 0; end != std::string::npos; start = end + 1) {
    end = text.find(',', start);
    condition.pages.push_back(text.substr(start, end - start));
  }
  return condition;
}

using Members = std::vector<std::pair<std::string_view, LayoutValue>>;

/// The members of the node's styles, then its own.
void CollectMembers(const LayoutValue& node, Members& members, int depth = 0) {
  const Members own = node.Members();
  for (const auto& [key, names] : own) {
    if (key != "style") continue;
    if (depth > deepestStyle) names.Reject("the style contains itself");
    for (const LayoutValue& name : names.Elements()) {
      const auto style = node.Style(name.As<std::string>());
      if (!style) name.Reject("the theme has no style " + name.As<std::string>());
      CollectMembers(*style, members, depth + 1);
    }
  }
  std::ranges::copy_if(own, std::back_inserter(members), [](const auto& member) { return member.first != "style"; });
}

std::vector<Setter> ReadLook(const LayoutValue& look) {
  Members members;
  CollectMembers(look, members);
  std::vector<Setter> setters;
  for (const auto& [key, value] : members) setters.push_back(ReadProperty(key, value));
  return setters;
}

Variant ReadVariant(std::string_view condition, const LayoutValue& look) {
  return {ReadCondition(std::string(condition), look), std::make_shared<const std::vector<Setter>>(ReadLook(look))};
}

std::shared_ptr<const Layout> ReadNode(const LayoutValue& node);
std::shared_ptr<const Layout> ReadChange(const LayoutValue& node);

void ReadMember(Layout& layout, std::string_view key, const LayoutValue& value) {
  if (key == "name") {
    layout.name = value.As<std::string>();
  } else if (key == "is") {
    layout.is = value.AsAddress();
  } else if (key == "kind") {
    layout.kind = value.As<NodeKind>();
  } else if (key == "size") {
    layout.size = value.As<Vec2>();
  } else if (key == "omit") {
    layout.omitted = value.As<Node::Names>();
  } else if (key == "page") {
    layout.firstPages = value.As<std::map<std::string, std::string>>();
  } else if (key == "tab") {
    layout.tab = ReadCondition(value.As<std::string>(), value);
  } else if (key == "when") {
    for (const LayoutValue& one : value.Elements()) layout.when.push_back(ReadCondition(one.As<std::string>(), one));
  } else if (key == "on") {
    for (const auto& [condition, look] : value.Members()) layout.variants.push_back(ReadVariant(condition, look));
  } else if (key == "controllers") {
    for (const auto& [name, list] : value.Members()) {
      const auto pages = list.As<Node::Names>();
      layout.controllers.push_back({std::string(name), pages, static_cast<int>(pages.size())});
    }
  } else if (key == "transitions") {
    for (const auto& [name, list] : value.Members()) {
      auto& steps = layout.transitions[std::string(name)] = list.As<std::vector<TransitionStep>>();
      std::ranges::stable_sort(steps, {}, &TransitionStep::start);
    }
  } else if (key == "children") {
    for (const LayoutValue& child : value.Elements()) layout.children.push_back(ReadNode(child));
  } else if (key == "set") {
    for (const auto& [path, change] : value.Members()) layout.changes[std::string(path)] = ReadChange(change);
  } else {
    layout.setters.push_back(ReadProperty(key, value));
  }
}

Members ReadMembers(Layout& layout, const LayoutValue& node) {
  Members members;
  CollectMembers(node, members);
  for (const auto& [key, value] : members) ReadMember(layout, key, value);
  return members;
}

bool Has(const Members& members, std::string_view key) {
  return std::ranges::count(members, key, &Members::value_type::first) > 0;
}

bool HasTitle(const Layout& layout) {
  return std::ranges::any_of(layout.children, [](const auto& child) {
    return child->name == "title" || (child->name.empty() && HasTitle(*child));
  });
}

NodeKind KindToldBy(const Members& members) {
  if (Has(members, "tab") || Has(members, "mode")) return NodeKind::Button;
  if (Has(members, "row")) return NodeKind::List;
  if (Has(members, "children")) return NodeKind::Component;
  if (Has(members, "text")) return NodeKind::Text;
  return Has(members, "picture") ? NodeKind::Picture : NodeKind::Component;
}

std::shared_ptr<const Layout> ReadChange(const LayoutValue& node) {
  auto layout = std::make_shared<Layout>();
  ReadMembers(*layout, node);
  return layout;
}

std::shared_ptr<const Layout> ReadNode(const LayoutValue& node) {
  auto layout = std::make_shared<Layout>();
  const Members members = ReadMembers(*layout, node);
  if (!layout->is.empty()) return layout;
  if (!layout->kind) layout->kind = KindToldBy(members);

  using enum NodeKind;
  const bool writes = Has(members, "text") || layout->kind == Text || layout->kind == Input || layout->kind == DropDown;

  if (const auto style = writes && !HasTitle(*layout) ? node.Style("text") : std::nullopt) {
    const std::vector<Setter> plain = ReadLook(*style);
    layout->setters.insert(layout->setters.begin(), plain.begin(), plain.end());
  }
  return layout;
}

/// Calls `read` with each member of the file's top object.
template <class Read>
Result<> ReadFileMembers(std::string_view json, std::string_view package, const Theme& theme, Read read) {
  const Result<JsonValue> parsed = ParseJson(json);
  if (!parsed) return parsed.error();
  try {
    for (const auto& [key, value] : LayoutValue(*parsed, "", package, theme).Members()) read(key, value);
  } catch (const LayoutMistake& mistake) {
    return Fail("{0}", mistake.reason);
  }
  return {};
}

}  // namespace

void LayoutValue::Reject(std::string_view reason) const { throw LayoutMistake{Format("{0}: {1}", place_, reason)}; }

Color LayoutValue::AsColor() const {
  const auto color = theme_->ColorOf(As<std::string>());
  if (!color) Reject("not a colour: " + As<std::string>());
  return *color;
}

std::string LayoutValue::AsAddress() const {
  const std::string address(WithoutScheme(As<std::string>()));
  return address.empty() || address.find('/') != std::string::npos ? address : Format("{0}/{1}", package_, address);
}

std::vector<std::pair<std::string_view, LayoutValue>> LayoutValue::Members() const {
  if (!json_->is_object()) Reject("not an object");
  std::vector<std::pair<std::string_view, LayoutValue>> members;
  for (const auto& member : json_->get_object()) {
    const std::string_view key(member.key().data(), member.key().size());
    if (key.starts_with("//")) continue;
    members.emplace_back(key, Inner(member.value(), place_ + (place_.empty() ? "" : ".") + std::string(key)));
  }
  return members;
}

std::vector<LayoutValue> LayoutValue::Elements() const {
  if (!json_->is_array()) return {*this};
  std::vector<LayoutValue> elements;
  for (const JsonValue& element : json_->get_array()) {
    elements.push_back(Inner(element, Format("{0}[{1}]", place_, elements.size())));
  }
  return elements;
}

std::vector<LayoutValue> LayoutValue::Exactly(size_t count) const {
  auto elements = Elements();
  if (elements.size() != count) Reject(Format("not a list of {0}", count));
  return elements;
}

std::optional<LayoutValue> LayoutValue::Style(std::string_view name) const {
  const auto found = theme_->styles.find(name);
  if (found == theme_->styles.end()) return {};
  return Inner(*found->second, Format("{0} (style {1})", place_, name));
}

std::optional<Color> Theme::ColorOf(std::string_view text) const {
  const std::string_view name = text.substr(0, text.find('/'));
  const auto named = colors.find(name);
  std::optional<Color> color = named == colors.end() ? ParseColor(name) : named->second;
  if (!color || name == text) return color;
  float alpha = 0;
  const auto [end, error] = std::from_chars(text.begin() + name.size() + 1, text.end(), alpha);
  if (error != std::errc() || end != text.end()) return {};
  color->a *= alpha;
  return color;
}

Result<Theme> ReadTheme(std::string_view json) {
  Theme theme;
  const Result<> read = ReadFileMembers(json, "", theme, [&](std::string_view key, const LayoutValue& section) {
    if (key != "colors" && key != "styles") section.Reject("unknown key");
    for (const auto& [name, value] : section.Members()) {
      if (key == "colors") theme.colors.emplace(name, value.AsColor());
      if (key == "styles") theme.styles.emplace(name, std::make_shared<const JsonValue>(value.Json()));
    }
  });
  if (!read) return read.error();
  return theme;
}

Result<Items> ReadItems(std::string_view json, std::string_view package, const Theme& theme) {
  Items items;
  const Result<> read = ReadFileMembers(json, package, theme, [&](std::string_view key, const LayoutValue& section) {
    if (key != "items") section.Reject("unknown key");
    for (const auto& [name, item] : section.Members()) items.emplace(name, ReadNode(item));
  });
  if (!read) return read.error();
  return items;
}

}  // namespace vextor
