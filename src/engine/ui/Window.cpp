#include "engine/ui/Window.h"

#include <utility>

#include "engine/ui/Element.h"
#include "engine/ui/Packages.h"
#include "engine/ui/Stage.h"

namespace vextor {
namespace {

constexpr std::string_view waitingItem = "ui://ModalWaiting/WindowModalWaiting";

/// Into the middle of its parent, to stay there. A wireframe takes the design size for that.
void PlaceAsContent(const Node& node) {
  Element& element = *node.Get();
  if (element.wire.invented) {
    element.screenLayout = true;
    element.wire.gridded = false;
    node.Size(Stage::designSize);
  }
  node.Position((element.parent->size - node.Size()) / 2);
  element.anchor = {Follow::Middle, Follow::Middle};
}

}  // namespace

Window::Window() : frame(Node::Create().FullScreen()) { frame.Get()->window = this; }

Window::~Window() { frame.Dispose(); }

void Window::Content(std::string_view package, std::string_view item, std::string_view part) {
  if (!frame) return;
  if (name_.empty()) name_ = item;
  pane.Dispose();
  pane = frame.Put(Node::Create(package, item), 0);
  pane.Get()->wire.pane = true;
  PlaceAsContent(pane);
  ui = pane[part];
  if (ui != pane && !ui.Supplied()) PlaceAsContent(ui);
}

void Window::Show() {
  const Node alive = frame;  // a hook may destroy the window
  if (IsShowing()) {
    frame.Parent().Put(frame);
    return;
  }
  if (!std::exchange(initialised_, true)) OnInit();
  if (!alive || IsShowing()) return;
  Stage::Root().Put(frame);
  updating_ = Loop::Instance().On(FrameStep::Update, [this] {
    if (frame) Update();
  });
  StageChanged();
  if (alive && IsShowing()) DoShowAnimation();
}

void Window::Hide() {
  if (IsShowing()) DoHideAnimation();
}

void Window::HideImmediately() {
  if (!IsShowing()) return;
  const Node alive = frame;
  frame.Detach();
  updating_.End();
  CloseModalWait();
  StageChanged();
  if (alive) OnHide();
}

bool Window::IsShowing() const { return bool(frame.Parent()); }

void Window::ShowModalWait() {
  if (waitingPane_ || !frame) return;
  waitingPane_ = frame.Put(Node::Create()).Rename("modalWait").FullScreen().Opaque(true);
  if (Packages::Instance().Supplies(waitingItem)) {
    PlaceAsContent(waitingPane_.Put(Node::Create(waitingItem)));
  } else {
    Need(waitingPane_.Get()->box).fill = {0, 0, 0, 0.25f};
  }
}

void Window::CloseModalWait() { waitingPane_.Dispose(); }

}  // namespace vextor
