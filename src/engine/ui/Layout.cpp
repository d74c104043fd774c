#include "engine/ui/Layout.h"

#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "engine/ui/Element.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Packages.h"
#include "engine/ui/Stage.h"

namespace vextor {
namespace {

constexpr std::string_view endlessTransition = "loop";

class Builder {
 public:
  void BuildItem(Element& element, std::string_view address) {
    const std::string item(WithoutScheme(address));
    const bool circular = std::ranges::count(underWay_, item) > 0;
    if (circular) LogSystem::Error("The UI item {0} contains itself", item);
    const auto layout = circular ? nullptr : Packages::Instance().ItemAt(item);
    element.wire.invented = !layout;
    element.kind = layout ? NodeKind::Component : NodeKind::Unknown;
    if (layout) {
      underWay_.push_back(item);
      Build(element, layout);
      underWay_.pop_back();
    }
    element.item = item;
    element.Asked();
    instances_.emplace_back(element);
  }

  /// Classes come last, the inner ones first, so that each finds its node complete.
  void BindClasses() const {
    for (const Node& node : instances_) {
      if (const WidgetClass* type = node ? Packages::Instance().ClassAt(node.Get()->item) : nullptr) node.Become(*type);
    }
  }

 private:
  void Build(Element& element, const std::shared_ptr<const Layout>& layout) {
    if (!layout->is.empty()) BuildItem(element, layout->is);
    element.layouts.push_back(layout);
    if (layout->kind) BecomeKind(element, *layout->kind);
    if (layout->size) {
      element.Resize(*layout->size);
      element.wire.sized = true;
    }
    element.screenLayout |= element.size == Stage::designSize;
    for (const Controller& controller : layout->controllers) NeedController(element, controller.name) = controller;

    for (const auto& child : layout->children) BuildChild(element, child);
    for (const auto& [path, change] : layout->changes) {
      if (Element* child = Node(element).Find(path).Get()) {
        if (!change->name.empty()) child->name = change->name;
        Build(*child, change);
      } else if (!element.wire.invented) {
        LogSystem::Error("The UI item {0} has no child {1} to set", element.item, path);
      }
    }
    for (const Setter& set : layout->setters) set(element, nullptr);
    element.RefitChildren();

    CheckTransitions(element, *layout);
    for (const auto& [controller, page] : layout->firstPages) {
      if (const Controller* const found = FindController(element, controller)) CheckPages(*found, {&page, 1});
      TurnTo(element, controller, NeedPage(NeedController(element, controller), page));
    }
    WirePages(element, *layout);
    if (layout->transitions.contains(endlessTransition)) Node(element).Play(endlessTransition, {}, Tween::endless);
  }

  void BuildChild(Element& parent, const std::shared_ptr<const Layout>& layout) {
    Element& child = Element::MakeIn(parent);
    child.name = layout->name;
    child.anchoredTo = parent.Area();
    const bool spansParent = !layout->size && layout->is.empty();
    if (spansParent) child.size = parent.size;
    const Follow follow = parent.screenLayout ? Follow::Middle : spansParent ? Follow::Both : Follow::Start;
    child.anchor = {follow, follow};
    Build(child, layout);
    child.poolKey = child.item;
  }

  static void BecomeKind(Element& element, NodeKind kind) {
    element.kind = kind;
    if (kind == NodeKind::Button) NeedController(element, buttonController);
    if (kind == NodeKind::List) MakeList(element);
    if (kind == NodeKind::Input) Need(element.field);
    if (kind == NodeKind::DropDown) Need(element.choice);
    if (kind == NodeKind::Bar || kind == NodeKind::Slider) Need(element.gauge);
  }

  /// A condition means the nearest controller of its name in the text where it stands, not one that an instance
  /// brings along. Only `selected` may mean the instance itself.
  Condition Bound(Element& element, const Layout& layout, const Condition& condition) const {
    const bool own = condition.controller == buttonController || layout.is.empty() ||
                     std::ranges::count(layout.controllers, condition.controller, &Controller::name) > 0;
    for (Element* at = own ? &element : element.parent; at; at = at->parent) {
      if (const Controller* const found = FindController(*at, condition.controller)) {
        CheckPages(*found, condition.pages);
        return Watching(element, *at, condition);
      }
    }
    LogSystem::Error("The UI item {0} has no controller {1}", underWay_.back(), condition.controller);
    return condition;
  }

  void CheckTransitions(Element& element, const Layout& layout) const {
    for (const auto& [name, steps] : layout.transitions) {
      for (const TransitionStep& step : steps) {
        if (!Node(element).Find(step.node))
          LogSystem::Error("The UI item {0}: its transition {1} has no node {2}", underWay_.back(), name, step.node);
      }
    }
  }

  void CheckPages(const Controller& controller, std::span<const std::string> pages) const {
    for (const std::string& page : pages) {
      const auto number = ParseNumber<int>(page);
      const bool exists = std::ranges::count(controller.pages, page) > 0 ||
                          (number && *number >= 0 && *number < std::ssize(controller.pages));
      if (!exists && controller.suppliedPages > 0)
        LogSystem::Error("The UI item {0}: its controller {1} has no page {2}", underWay_.back(), controller.name,
                         page);
    }
  }

  void WirePages(Element& element, const Layout& layout) const {
    if (layout.when.empty() && layout.variants.empty() && !layout.tab) return;
    PagedPart& paged = Need(element.paged);
    for (const Condition& condition : layout.when) paged.when.push_back(Bound(element, layout, condition));
    for (const Variant& variant : layout.variants) {
      paged.variants.push_back({Bound(element, layout, variant.condition), variant.setters});
    }
    if (layout.tab) paged.tab = Bound(element, layout, *layout.tab);
    FollowPages(element);
  }

  std::vector<std::string> underWay_;
  std::vector<Node> instances_;
};

}  // namespace

std::string_view WithoutScheme(std::string_view address) {
  constexpr std::string_view scheme = "ui://";
  return address.starts_with(scheme) ? address.substr(scheme.size()) : address;
}

void Instantiate(Element& element, std::string_view address) {
  Builder builder;
  builder.BuildItem(element, address);
  builder.BindClasses();
}

}  // namespace vextor
