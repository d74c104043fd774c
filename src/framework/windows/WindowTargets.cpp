#include "framework/windows/WindowTargets.h"

#include "engine/Text.h"
#include "framework/windows/UIManager.h"

namespace vextor {
namespace {

Node PaneOf(std::string_view windowName) {
  const SmartResWindow* window = Windows().GetWindowByName(windowName);
  return window ? window->pane : Node();
}

}  // namespace

bool OnPage(WindowPage page) {
  const PageWindow* current = Windows().GetCurPageWindow();
  return current && current->SelfPage() == page;
}

Node GetChildGObj(const Node& pane, std::string_view path) {
  Node node = pane;
  for (const auto& step : Split(path, '/')) {
    const auto row = node.Kind() == NodeKind::List ? ParseNumber<int>(step) : std::nullopt;
    if (!row || (*row >= 0 && *row < node.Count())) node = node.Reach(step);
  }
  return node;
}

Node GetChildGObj(std::string_view windowName, std::string_view path) { return GetChildGObj(PaneOf(windowName), path); }

Vec2 GetChildPos(const Node& target, GuideKind kind) {
  const Node point = target.Find(kind == GuideKind::Soft ? "softGuidePoint" : "guidePoint");
  return (point ? point : target).ToRoot();
}

float CheckTranPlayingWaitTime(std::string_view windowName, std::span<const Node> hideList) {
  const float seconds = PaneOf(windowName).Find(windowName).PlayLeft();
  if (seconds > 0) std::ranges::for_each(hideList, &Node::Hide);
  return seconds;
}

}  // namespace vextor
