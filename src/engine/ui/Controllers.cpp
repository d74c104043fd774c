#include "engine/ui/Controllers.h"

#include "engine/ui/Element.h"

namespace vextor {
namespace {

/// What a wireframe answers, so that no page is out of range.
constexpr int inventedPageCount = 99;

/// The controller as the code asks for it, with the page that it names, if any.
Controller& Ask(Element& owner, std::string_view name, std::string_view page = {}) {
  Controller& controller = NeedController(owner, name);
  if (Contract::Entry* entry = owner.Asked()) {
    auto& pages = entry->controllers[controller.name];
    if (!page.empty()) pages.emplace(page);
    if (!owner.wire.invented && controller.suppliedPages == 0) entry->missing.insert("controller " + controller.name);
  }
  return controller;
}

void TurnAsAsked(Element& owner, const Controller& controller, int page, std::string_view asked) {
  if (controller.suppliedPages > 0 && page >= controller.suppliedPages) {
    if (Contract::Entry* entry = owner.Asked())
      entry->missing.insert("page " + controller.name + "=" + std::string(asked));
  }
  TurnTo(owner, controller.name, page);
}

void ApplyVariants(Element& element, PagedPart& paged) {
  if (std::ranges::all_of(paged.variants, [](const Variant& v) { return v.applied == v.condition.Holds(); })) return;
  for (; !paged.undos.empty(); paged.undos.pop_back()) paged.undos.back()(element);
  for (Variant& variant : paged.variants) {
    variant.applied = variant.condition.Holds();
    if (!variant.applied) continue;
    for (const Setter& set : *variant.setters) set(element, &paged.undos);
  }
}

}  // namespace

bool Condition::Holds() const {
  const Controller* now = owner ? FindController(*owner.Get(), controller) : nullptr;
  if (!now) return false;
  const std::string name = now->PageName(), number = std::to_string(now->page);
  const bool numberIsAName = std::ranges::count(now->pages, number) > 0;
  return std::ranges::any_of(pages,
                             [&](const auto& page) { return page == name || (page == number && !numberIsAName); });
}

Controller* FindController(Element& owner, std::string_view name) {
  const auto found = std::ranges::find(owner.controllers, name, &Controller::name);
  return found == owner.controllers.end() ? nullptr : &*found;
}

Controller& NeedController(Element& owner, std::string_view name) {
  if (Controller* known = FindController(owner, name)) return *known;
  Controller& controller = owner.controllers.emplace_back(Controller{std::string(name)});
  if (name == buttonController) {
    controller.pages = {std::string(unselectedPage), std::string(selectedPage)};
    controller.suppliedPages = 2;
  }
  if (owner.wire.invented) owner.Disarrange();
  return controller;
}

int NeedPage(Controller& controller, std::string_view page) {
  const auto number = static_cast<int>(std::ranges::find(controller.pages, page) - controller.pages.begin());
  if (number == std::ssize(controller.pages)) controller.pages.emplace_back(page);
  return number;
}

void TurnTo(Element& owner, std::string_view name, int page) {
  Controller& controller = NeedController(owner, name);
  if (owner.wire.invented) owner.Repaint();  // its chip; page 0 may just have got its name
  const bool turns = controller.page != page;
  controller.page = page;
  std::erase(controller.followers, Node());
  // Copies, because followers and handlers add controllers.
  const Action changed = turns ? controller.changed : nullptr;
  for (const Node& follower : std::vector(controller.followers)) {
    if (follower) FollowPages(*follower.Get());
  }
  if (changed) changed();
}

Condition Watching(Element& follower, Element& owner, Condition condition) {
  NeedController(owner, condition.controller).followers.emplace_back(follower);
  condition.owner = Node(owner);
  return condition;
}

void FollowPages(Element& follower) {
  PagedPart& paged = Need(follower.paged);
  if (const bool onPage = std::ranges::all_of(paged.when, &Condition::Holds); onPage != follower.onPage) {
    follower.onPage = onPage;
    follower.Disarrange();
  }
  if (paged.tab) SetSelected(follower, paged.tab->Holds());
  ApplyVariants(follower, paged);
}

bool IsSelected(const Element& button) {
  const auto controller = std::ranges::find(button.controllers, buttonController, &Controller::name);
  return controller != button.controllers.end() && controller->page == 1;
}

void SetSelected(Element& button, bool selected) {
  if (selected != IsSelected(button)) TurnTo(button, buttonController, selected ? 1 : 0);
}

const Node& Node::Page(Name controller, int page) const {
  const std::string number = std::to_string(page);
  if (Element* element = Get()) TurnAsAsked(*element, Ask(*element, controller, number), page, number);
  return *this;
}

const Node& Node::Page(Name controller, Name page) const {
  if (Element* element = Get()) {
    Controller& asked = Ask(*element, controller, page);
    TurnAsAsked(*element, asked, NeedPage(asked, page), page);
  }
  return *this;
}

int Node::Page(Name controller) const { return *this ? Ask(*Get(), controller).page : 0; }

std::string Node::PageName(Name controller) const { return *this ? Ask(*Get(), controller).PageName() : ""; }

bool Node::HasPage(Name controller, Name page) const {
  if (!Supplied()) return bool(*this);
  const Controller* found = FindController(*Get(), controller);
  return found && std::ranges::find(found->pages, page) - found->pages.begin() < found->suppliedPages;
}

bool Node::HasController(Name controller) const {
  if (!Supplied()) return bool(*this);
  const Controller* found = FindController(*Get(), controller);
  return found && found->suppliedPages > 0;
}

int Node::PageCount(Name controller) const {
  if (!*this) return 0;
  const int supplied = Ask(*Get(), controller).suppliedPages;
  return supplied > 0 ? supplied : inventedPageCount;
}

const Node& Node::OnPage(Name controller, Action handler) const {
  if (Element* element = Get()) Ask(*element, controller).changed = std::move(handler);
  return *this;
}

const Node& Node::Pages(Name controller, const Names& pages) const {
  if (!*this) return *this;
  for (const std::string& page : pages) {
    Controller& asked = Ask(*Get(), controller, page);
    if (asked.suppliedPages == 0) NeedPage(asked, page);
  }
  return *this;
}

const Node& Node::Tab(Name button, Name controller, Name page) const {
  Element* tab = Pages(controller, {std::string(page)})[button].Get();
  if (!tab || Need(tab->paged).tab) return *this;
  tab->UseAs(NodeKind::Button);
  tab->paged->tab = Watching(*tab, *Get(), {std::string(controller), {std::string(page)}});
  FollowPages(*tab);
  return *this;
}

const Node& Node::Only(Name controller, Name page, const Names& children) const {
  Pages(controller, {std::string(page)});
  for (const std::string& name : children) {
    Element* child = (*this)[name].Get();
    if (!child || !child->wire.named) continue;
    auto& when = Need(child->paged).when;
    auto known = std::ranges::find(when, controller, &Condition::controller);
    if (known == when.end()) known = when.insert(known, Watching(*child, *Get(), {std::string(controller)}));
    if (std::ranges::count(known->pages, page) == 0) known->pages.emplace_back(page);
    FollowPages(*child);
  }
  return *this;
}

}  // namespace vextor
