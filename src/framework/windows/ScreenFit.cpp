#include "framework/windows/ScreenFit.h"

#include "engine/Text.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/ui/Stage.h"
#include "framework/LocalizationPath.h"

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

void Widen(const Node& tagged, Rect screen) {
  for (const Node& member : Members(tagged)) member.Size({screen.width, member.Size().y});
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

}  // namespace

void CheckScreenWidth(const Node& component) {
  for (const Node& child : component.Children()) {
    const std::string name = child.OwnName();
    const auto words = Split(name, '_');
    if (words.size() < 2 || !child.Supplied()) continue;

    const std::string_view rule = words[1];
    const Vec2 corner = component.FromRoot({}), middle = component.Size() / 2, at = child.Position();
    const Rect screen{corner.x, corner.y, Stage::Size().x, Stage::Size().y};
    const bool group = child.Kind() == NodeKind::Group;
    if (rule == "OnlyScreenWidth") {
      Widen(child, screen);
    } else if (rule == "FullScreen") {
      FillScreen(child, screen, words.size() == 2 ? screen.y : at.y);
    } else if (rule == "ToSide" && group) {
      child.Position({ToNearerEnd(at.x, child.Size().x, middle.x, screen.x, screen.width), at.y});
    } else if (rule == "ToBottomOrTop" && group) {
      child.Position({at.x, ToNearerEnd(at.y, child.Size().y, middle.y, screen.y, screen.height)});
    } else if (rule == "ToScreenHeight" && group) {
      StretchDown(component, child, words[0], screen);
    }
  }
}

bool IsSafeArea() {
  const Vec2 screen = Display::Instance().Size();
  if (screen == Vec2{2436, 1125}) return true;
  if (Device::Facts().platform == PlatformKind::Ios) return screen == Vec2{2688, 1242} || screen == Vec2{1792, 828};
  return Device::SafeArea().width != screen.x;
}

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
