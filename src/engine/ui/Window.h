// The plain window: content from a package, shown on the stage and hidden again. Pages and popups build on it.
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

class Window {
 public:
  Window();
  Window(const Window&) = delete;
  Window& operator=(const Window&) = delete;
  /// Disposes the nodes; no hook is called.
  virtual ~Window();

  /// On top of the windows of its order. For one that is showing, that is all.
  void Show();
  /// Through DoHideAnimation.
  void Hide();
  void HideImmediately();
  bool IsShowing() const;

  /// The name by which plays and tutorials find it; the item of its content unless one is set.
  const std::string& Name() const { return name_; }
  void SetName(std::string name) { name_ = std::move(name); }

  /// Covers the window with a pane that takes all touches.
  void ShowModalWait();
  void CloseModalWait();
  bool ModalWaiting() const { return bool(waitingPane_); }

  /// The window's own node: as large as the screen, it draws nothing and takes no touches. `frame.Order(1000)` sorts
  /// the window.
  const Node frame;
  /// The whole content, in the middle of the frame.
  Node pane;
  /// The part of the content that the window works in: the pane, or a child of it.
  Node ui;

 protected:
  /// Makes an item the content, and its child `part`, if one is named, the part to work in.
  void Content(std::string_view package, std::string_view item, std::string_view part = {});
  /// The item of the same name as its package.
  void Content(std::string_view package) { Content(package, package); }

  /// Before it is shown for the first time.
  virtual void OnInit() {}
  /// It is on the stage; an override calls OnShown when it sees fit.
  virtual void DoShowAnimation() { OnShown(); }
  virtual void OnShown() {}
  /// An override calls HideImmediately when it sees fit.
  virtual void DoHideAnimation() { HideImmediately(); }
  /// It has left the stage.
  virtual void OnHide() {}
  /// Every frame while it is showing.
  virtual void Update() {}

 private:
  /// For base classes, whose children override the hooks above: IsShowing has changed, and no hook has been told yet.
  virtual void StageChanged() {}

  std::string name_;
  Node waitingPane_;
  Subscription updating_;
  bool initialised_ = false;
};

}  // namespace vextor
