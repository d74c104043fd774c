// The base of component classes: the C++ side of a package item that windows call.
//
//   class HeroHead : public Widget {
//    public:
//     static constexpr std::string_view item = "ui://CommonTools/HeroHead";
//     void Init(const Hero& hero) { ui["level"].Text(hero.level); }
//   };
//
//   ui["head"].As<HeroHead>().Init(hero);
//   ui["list"].Add<HeroHead>().Init(hero);
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

/// A component class as a value.
struct WidgetClass {
  std::string_view item;
  std::function<std::unique_ptr<Widget>()> make;
  bool (*isOne)(const Widget&);
};

class Widget {
 public:
  /// The address of the class's item. A node that the wireframe invented becomes that item when it becomes the class.
  static constexpr std::string_view item = {};

  template <std::derived_from<Widget> T>
  static WidgetClass Class() {
    return {T::item, [] { return std::make_unique<T>(); },
            [](const Widget& widget) { return dynamic_cast<const T*>(&widget) != nullptr; }};
  }

  /// A new instance of the class's item, to be Put somewhere.
  template <std::derived_from<Widget> T>
  static T& Create() {
    return Node::Create(T::item).template As<T>();
  }

  /// Runs at the end of the frame in which the node was disposed, so a widget may dispose its own node.
  virtual ~Widget() = default;

  /// Once, when `ui` is set and has its children.
  virtual void OnInit() {}

  /// Every frame while the node is on screen.
  virtual void Update() {}

  /// Ends when the node is disposed.
  Lifetime& Life() const { return ui.Life(); }

  Node ui;
};

}  // namespace vextor
