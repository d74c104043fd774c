#include "framework/windows/ScreenFit.h"

#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/ui/Stage.h"
#include "framework/LocalizationPath.h"
#include "framework/windows/UIManager.h"

namespace vextor {
namespace {

/// Where a stretch begins once it is pushed to the nearer end of the screen; one in the very middle stays.
float ToNearerEnd(float start, float length, float middle, float screenStart, float screenLength) {
  const float center = start + length / 2;
  if (center == middle) return start;
  return center < middle ? screenStart : screenStart + screenLength - length;
}

/// A group's members, or else the node itself.
std::vector<Node> Members(const Node& node) {
  return node.Kind() == NodeKind::Group ? node.Children() : std::vector{node};
}

/// A group's members; for a child that is no group, all its siblings that are in none.
void Widen(const Node& tagged, Rect screen) {
  const bool group = tagged.Kind() == NodeKind::Group;
  for (const Node& member : (group ? tagged : tagged.Parent()).Children()) {
    if (group || member.Kind() != NodeKind::Group) member.Size({screen.width, member.Size().y});
  }
  tagged.Position({screen.x, tagged.Position().y});
}

void FillScreen(const Node& tagged, Rect screen, float top) {
  for (const Node& member : Members(tagged)) member.Size(screen.Size()).Position({});
  tagged.Position({screen.x, top});
}

/// The list "x", or else the group itself, reaches from "x_pos" down to the end of the screen.
void StretchDown(const Node& component, const Node& group, std::string_view subject, Rect screen) {
  const float top = component.Find(std::string(subject) + "_pos").Position().y;
  Node stretched = group;
  float margin = 1.5f * top;
  if (const Node list = component.Find(subject); list.Kind() == NodeKind::List) {
    const Node sample = list.Add();
    margin = sample.Size().y;
    sample.Dispose();
    stretched = list;
  }
  stretched.Size({stretched.Size().x, screen.height - margin}).Position({stretched.Position().x, screen.y + top});
}

/// A child whose name carries a rule: "subject_Rule", or "subject_Rule_more".
struct Tagged {
  Node node;
  std::string subject, rule;
  bool more;

  bool IsGroup() const { return node.Kind() == NodeKind::Group; }
};

std::vector<Tagged> TaggedChildren(const Node& component) {
  std::vector<Tagged> tagged;
  for (const Node& child : component.Children()) {
    const std::string name = child.OwnName();
    const auto words = Split(name, '_');
    if (words.size() > 1 && child.Supplied())
      tagged.push_back({child, std::string(words[0]), std::string(words[1]), words.size() > 2});
  }
  return tagged;
}

/// In the component's coordinates.
Rect ScreenIn(const Node& component) {
  const Vec2 corner = component.FromRoot({});
  return {corner.x, corner.y, Stage::Size().x, Stage::Size().y};
}

}  // namespace

void CheckScreenWidth(const Node& component) {
  const Rect screen = ScreenIn(component);
  const Vec2 middle = component.Size() / 2;
  for (const Tagged& child : TaggedChildren(component)) {
    const Vec2 at = child.node.Position(), size = child.node.Size();
    if (child.rule == "OnlyScreenWidth") {
      Widen(child.node, screen);
    } else if (child.rule == "FullScreen") {
      FillScreen(child.node, screen, child.more ? at.y : screen.y);
    } else if (child.rule == "ToSide" && child.IsGroup()) {
      child.node.Position({ToNearerEnd(at.x, size.x, middle.x, screen.x, screen.width), at.y});
    } else if (child.rule == "ToBottomOrTop" && child.IsGroup()) {
      child.node.Position({at.x, ToNearerEnd(at.y, size.y, middle.y, screen.y, screen.height)});
    } else if (child.rule == "ToScreenHeight" && child.IsGroup()) {
      StretchDown(component, child.node, child.subject, screen);
    }
  }
}

void ChangeUIFix(const Node& component) {
  Windows().curFixRate = 1 / Stage::PixelsPerUnit();
  component.Position({std::trunc((Stage::Size().x - component.Size().x) / 2), 0});
  CheckFixFullScreen(component);

  const Rect screen = ScreenIn(component);
  for (const Tagged& child : TaggedChildren(component)) {
    const Vec2 at = child.node.Position();
    if (child.rule == "OnlyScreenWidth") {
      child.node.Position({screen.x, at.y});
    } else if (child.rule == "ToSide" && child.IsGroup() && at.x != screen.width / 2) {
      child.node.Position(screen.Position() + (at.x < screen.width / 2 ? Vec2{} : screen.Size() - child.node.Size()));
    }
  }
}

void ChangeLoginUIFix(const Node& page) {
  const Rect screen = ScreenIn(page);
  for (const Tagged& child : TaggedChildren(page)) {
    const Node& node = child.node;
    LogSystem::Debug("{0}", node.OwnName());
    float width = screen.width;
    if (child.rule == "UnStretchUI") {
      width = page.Size().x * Device::SafeArea().width / Display::Instance().Size().x;
      node.Size({width, node.Size().y});
    } else if (child.rule == "FullScreen") {
      FillScreen(node, screen, node.Position().y);
    } else if (child.rule == "OnlyScreenWidth" && child.IsGroup()) {
      for (const Node& member : node.Children()) member.Size({width, node.Size().y});
    } else {
      continue;
    }
    node.Position({screen.Center().x - width / 2, node.Position().y});
  }
}

void CheckFullScreen(const Node& component) {
  for (const Tagged& child : TaggedChildren(component)) {
    if (child.rule == "FullScreen" && !child.IsGroup())
      child.node.Position({ScreenIn(component).x, child.node.Position().y});
  }
}

void CheckFixFullScreen(const Node& component) {
  for (const Tagged& child : TaggedChildren(component)) {
    if (child.rule == "FullScreen") FillScreen(child.node, ScreenIn(component), child.node.Position().y);
  }
}

void CheckFixToSideScreen(const Node& component) {
  const Rect screen = ScreenIn(component);
  const float middle = component.Size().x / 2;
  for (const Tagged& child : TaggedChildren(component)) {
    const float left = child.node.Position().x, width = child.node.Size().x;
    if (child.rule != "ToSide" || !child.IsGroup() || left + width / 2 == middle) continue;
    child.node.Position({ToNearerEnd(left, width, middle, screen.x, screen.width), screen.y});
  }
}

bool IsSafeArea() {
  const Vec2 screen = Display::Instance().Size();
  if (screen == Vec2{2436, 1125}) return true;
  if (Device::Facts().platform == PlatformKind::Ios) return screen == Vec2{2688, 1242} || screen == Vec2{1792, 828};
  return Device::SafeArea().width != screen.x;
}

bool InScreen(Vec2 position) {
  const Vec2 screen = Stage::Size();
  return position.x >= 0 && position.x <= screen.x && position.y >= 0 && position.y < screen.y;
}

float GetParticleScale() { return Stage::designSize.y / Stage::Size().y; }

void ChangeLanguageType(const Node& component) {
  constexpr std::string_view controller = "languageType";
  if (component.HasController(controller)) component.Page(controller, LocalizationPath::GetLocalizationType());
  for (const Node& child : component.Children()) {
    const std::string name = child.OwnName();
    const auto words = Split(name, '_');
    if (words.size() > 1 && name.find("LanguageType") != name.npos) ChangeLanguageType(component.Find(words[0]));
  }
}

}  // namespace vextor
