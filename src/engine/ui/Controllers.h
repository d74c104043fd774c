// Controllers: a component's named pages, and the elements that show, look or are selected by them.
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

/// The controller of a button's selection, and its pages.
inline constexpr std::string_view buttonController = "button", unselectedPage = "up", selectedPage = "down";

struct Controller {
  std::string PageName() const { return page >= 0 && page < std::ssize(pages) ? pages[page] : ""; }

  std::string name;
  Node::Names pages;
  int suppliedPages = 0;  ///< those after them are invented
  int page = 0;
  Action changed;
  std::vector<Node> followers;
};

/// That a controller is on one of some pages, each given by its name or its number.
struct Condition {
  bool Holds() const;

  std::string controller;
  Node::Names pages;
  Node owner;  ///< empty while it stands in a layout
};

using Undo = std::function<void(Element&)>;

/// Sets a property of a layout. If there are `undos`, it adds how to take that back.
using Setter = std::function<void(Element&, std::vector<Undo>* undos)>;

/// How an element differs on some pages.
struct Variant {
  Condition condition;
  std::shared_ptr<const std::vector<Setter>> setters;
  bool applied = false;
};

struct PagedPart {
  std::vector<Condition> when;
  std::vector<Variant> variants;
  std::vector<Undo> undos;
  std::optional<Condition> tab;
};

Controller* FindController(Element& owner, std::string_view name);
/// Invents one that is missing.
Controller& NeedController(Element& owner, std::string_view name);
/// Invents one that is missing.
int NeedPage(Controller& controller, std::string_view page);
void TurnTo(Element& owner, std::string_view controller, int page);

/// From now on `follower` is brought up to date when the condition's controller, which `owner` has, turns.
Condition Watching(Element& follower, Element& owner, Condition condition);
void FollowPages(Element& follower);

bool IsSelected(const Element& button);
void SetSelected(Element& button, bool selected);

}  // namespace vextor
