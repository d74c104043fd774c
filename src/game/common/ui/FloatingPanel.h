// Tips and panels that float over a window. There is at most one of a class. It brings its own backdrop, closes at a
// touch on that or at the back key, and ends when its host leaves the screen.
//
//   FloatingPanel::Open<HeroInfoUI>(ui).Init(hero);
#pragma once

#include "engine/Single.h"
#include "engine/ui/Widget.h"

namespace vextor {

/// The back key closes every panel that is Passing and goes on. Of the others it closes one, the first in this order.
enum class BackKeyTurn { Passing, HeroTip, MonsterTip, LeaderTip, BeastTip, Last };

class FloatingPanel : public Widget {
 public:
  /// The one T, in the middle of the screen: the topmost child of `host`, under the name of its item.
  template <class T>
  static T& Open(const Node& host) {
    T* open = Find<T>();
    T& panel = open ? *open : Widget::Create<T>();
    panel.ui.Rename(T::item.substr(T::item.rfind('/') + 1));
    panel.FloatOver(host);
    return panel;
  }

  /// Null while none is open.
  template <class T>
  static T* Find();

  /// `host`, or without one the nearest panel or window content that holds `node`.
  static Node HostFor(const Node& node, const Node& host = {});

  virtual void Close();
  virtual BackKeyTurn Turn() const { return BackKeyTurn::Last; }

  /// What a touch on the backdrop does.
  void OnClickClose();

 protected:
  /// Whether a touch on the panel itself closes it too.
  virtual bool ClosesAtAnyTouch() const { return false; }
  void CloseBtnSelect() { opener.Select(false); }

  Node opener;  ///< the button that is unselected when the panel closes

 private:
  void FloatOver(const Node& host);

  Node trigger_;
};

/// What windows ask of a class of panels without having one in hand.
template <class Self, class Base = FloatingPanel>
class OnePanel : public Base {
 public:
  static Self& Open(const Node& host) { return FloatingPanel::Open<Self>(host); }
  static bool IsShow() { return FloatingPanel::Find<Self>() != nullptr; }
  static void OnHideTip() {
    if (FloatingPanel* panel = FloatingPanel::Find<Self>()) panel->Close();
  }
};

/// The panels that are open.
class FloatingPanels : public Single<FloatingPanels> {
 public:
  static std::vector<FloatingPanel*> All();
  /// Tells whether that has used the key up.
  static bool OnBackKey();

  void Update();

 private:
  friend class FloatingPanel;

  std::vector<Node> open_;
};

template <class T>
T* FloatingPanel::Find() {
  for (FloatingPanel* panel : FloatingPanels::All()) {
    if (T* found = dynamic_cast<T*>(panel)) return found;
  }
  return nullptr;
}

/// A long press on the node calls `show`, and is no tap.
void OnHoldForTip(const Node& node, Action show, float seconds = 0.5f);

}  // namespace vextor
