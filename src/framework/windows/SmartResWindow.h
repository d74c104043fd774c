// The base of the client's windows: whatever a window starts, listens to or loads ends by itself (docs/windows.md).
#pragma once

#include "engine/ui/Window.h"
#include "framework/event/EventSystem.h"
#include "framework/windows/NoticeEnum.h"
#include "framework/windows/UIPackages.h"

namespace vextor {

/// For frame.Order; pages are at 0.
struct SortingOrder {
  static constexpr int popup = 1000, cover = 2000, marquee = 2900, dialog = 3000, toast = 3100, waiting = 3200;
};

/// A window is open from the manager's opening to its closing, also while another covers it. A closed one waits in a
/// pool to be opened again, until it is disposed. It may close or dispose itself anywhere, in a handler or a routine:
/// the object lasts to the end of the frame, and its nodes ignore calls.
class SmartResWindow : public Window {
 public:
  /// What its back or close button does. A window that is neither page nor popup is disposed.
  virtual void Close() { Dispose(); }

  /// For a popup that somebody waits for; say it at each opening. `end` runs once, after the popup has been closed,
  /// whoever has closed it. Only a battle takes all windows away without it, and the page then comes back refreshed.
  void WhenClosed(Action end) { whenClosed_ = std::move(end); }
  /// Closes it with this answer in place of that end.
  void CloseWith(Action answer);

  /// Hides it and ends it for good; the manager forgets it, wherever it was.
  void Dispose();
  bool IsDisposed() const { return state_ == State::Disposed; }

  /// What lies under such a window is hidden while it is open.
  virtual bool IsOpaqueFullScreen() { return false; }

  /// The opaque window above it has closed.
  virtual void ShowAgain() { Show(); }

  /// Lets go of what the window has put elsewhere: when it is disposed, and when a page is left for a battle.
  virtual void DisposeData() {}

  /// Keeps a package ("UIRes/MaterialIcon") loaded until the window is disposed. Content does so for its own.
  void AddPackage(std::string_view path);
  /// The same, unless another window holds it.
  void AddPackageToPool(std::string_view path);
  void RemovePackage(std::string_view path);

  /// Whether a touch at this pixel of the screen, counted from its lower left corner, lands on the node or within it.
  static bool HitTest(Vec2 pointerPosition, const Node& component);

  /// Handles an event whenever the window is shown. It replaces the window's earlier handler of that event.
  void Listen(EventId id, EventHandler handler) { AddListener(id, std::move(handler), During::Shown); }
  template <class Self, class Method>
  void Listen(EventId id, Method Self::*method) {
    Listen(id, {static_cast<Self*>(this), method});
  }

  /// The same, and also while the window waits under others.
  void ListenWhileOpen(EventId id, EventHandler handler) { AddListener(id, std::move(handler), During::Open); }
  template <class Self, class Method>
  void ListenWhileOpen(EventId id, Method Self::*method) {
    ListenWhileOpen(id, {static_cast<Self*>(this), method});
  }

  /// Until the window next hides, the node's child "redDot" (or "new") shows when the notice is due. It replaces what
  /// that child showed before, so the rows of a list can be bound each time they are drawn.
  void RegNoticeDot(const Node& node, NoticeEnum kind, NoticeParam param = {});
  void RegNoticeNew(const Node& node, NoticeEnum kind, NoticeParam param = {});
  void RegNotice(std::function<void(bool have)> receiver, NoticeEnum kind, NoticeParam param = {});
  void ClearNotice() { notices_.clear(); }
  static void SetUpdateNotice();

  /// The content springs open; its child "bgBlack" stays still behind it. Popups call it when they are shown.
  void OpenAnim();

  // The back key runs the newest of these actions in place of closing the window. An inner panel adds one when it
  // opens and removes it when it closes. Adding the same button or method twice in a row adds it once.
  void AddBackwardCallEventStackByBtn(const Node& button);
  template <auto method, class Self>
  void AddBackwardCallEventStack(Self* self) {
    static constexpr char identity = 0;
    AddBackwardCallEventStack([self] { (self->*method)(); }, &identity);
  }
  void AddBackwardCallEventStack(Action action, const void* identity = nullptr);
  void RemoveBackwardCallEventStack();
  void InitBackwardCallEventStack() { backActions_.clear(); }

  bool isProtectWindow = false;      ///< the back key offers to quit the game
  bool isNonResponseWindow = false;  ///< the back key does nothing

 protected:
  /// Loads the package "UIRes/<package>" and makes its item the content; `ui` is the child `part`, if one is named.
  void Content(std::string_view package, std::string_view item, std::string_view part = {});
  void Content(std::string_view package) { Content(package, package); }

  /// It has come onto the stage, and OnShown follows.
  virtual void Announce() {}

  // For routines, tweens and subscriptions.
  Lifetime whileShown;
  Lifetime whileOpen;
  Lifetime life;  ///< until the window is disposed

 private:
  friend class UIManager;

  enum class State { Open, Closed, Disposed };
  enum class During { Shown, Open };

  struct Listener {
    EventHandler handler;
    During during;
    Subscription subscription;
  };
  struct Notice {
    Node mark;  // none for a plain receiver
    Subscription subscription;
  };
  struct BackAction {
    Action action;
    const void* identity;
  };

  void StageChanged() final;
  void SetState(State state);
  void AddListener(EventId id, EventHandler handler, During during);
  void UpdateListeners();
  void BindMark(const Node& mark, NoticeEnum kind, NoticeParam param);
  Routine SpringOpen();

  State state_ = State::Open;
  std::map<std::string, PackageUse, std::less<>> packages_;
  std::map<int32_t, Listener> listeners_;
  std::vector<Notice> notices_;
  std::vector<BackAction> backActions_;  // the newest last
  Action whenClosed_;
  RoutineHandle opening_;
};

}  // namespace vextor
