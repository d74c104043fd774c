#include "game/common/ui/FloatingPanel.h"

#include "engine/ui/Stage.h"

namespace vextor {

Node FloatingPanel::HostFor(const Node& node, const Node& host) {
  if (host) return host;
  const auto isContent = [](const Node& at) { return !at.Parent().Parent().Parent(); };  // below its frame and the root
  Node at = node;
  while (at && !at.Is<FloatingPanel>() && !isContent(at)) at = at.Parent();
  return at;
}

void FloatingPanel::FloatOver(const Node& host) {
  host.Put(ui).Show().Center();
  if (!trigger_) {
    FloatingPanels::Instance().open_.push_back(ui);
    trigger_ = ui.Put(Node::Create("CommonTools", "TriggerButton").Rename("trigger"), ClosesAtAnyTouch() ? -1 : 0);
    // A layout may have a backdrop of its own.
    for (const Node& backdrop : {trigger_, ui.Find("touch"), ui.Find("triggerComponent/n1")}) {
      backdrop.Click([this] { OnClickClose(); });
    }
  }
  // A screen to spare on every side, so that it still covers all when the panel is moved to a marker.
  trigger_.Size(Stage::Size() * 3.f).Center();
}

void FloatingPanel::Close() {
  CloseBtnSelect();
  ui.Dispose();
}

void FloatingPanel::OnClickClose() {
  CloseBtnSelect();
  Close();
}

std::vector<FloatingPanel*> FloatingPanels::All() {
  std::vector<FloatingPanel*> all;
  if (!Find()) return all;
  for (const Node& node : Instance().open_) {
    if (auto* panel = node.Is<FloatingPanel>()) all.push_back(panel);
  }
  return all;
}

bool FloatingPanels::OnBackKey() {
  for (FloatingPanel* panel : All()) {
    if (panel->Turn() == BackKeyTurn::Passing) panel->Close();
  }
  const auto open = All();
  if (!open.empty()) std::ranges::min(open, {}, &FloatingPanel::Turn)->Close();
  return !open.empty();
}

void FloatingPanels::Update() {
  std::erase(open_, Node());
  for (FloatingPanel* panel : All()) {
    if (panel->ui && !panel->ui.OnScreen()) panel->Close();
  }
}

void OnHoldForTip(const Node& node, Action show, float seconds) {
  node.Hold(seconds, [show = std::move(show)] {
    Stage::Instance().SwallowTap();
    show();
  });
}

}  // namespace vextor
