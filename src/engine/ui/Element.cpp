#include "engine/ui/Element.h"

#include <utility>

#include "engine/Reflect.h"
#include "engine/ui/Lists.h"
#include "engine/ui/NodeContent.h"
#include "engine/ui/Scrolling.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Wireframe.h"

namespace vextor {
namespace {

struct Stretch {
  float move = 0, grow = 0;
};

/// What an anchor makes of its frame's edges having moved by `start` and `end`.
Stretch Following(Follow follow, float start, float end) {
  switch (follow) {
    case Follow::Nothing: return {};
    case Follow::Start: return {start};
    case Follow::Middle: return {(start + end) / 2};
    case Follow::End: return {end};
    case Follow::Both: return {start, end - start};
  }
  return {};
}

void MarkDisposed(Element& element, std::vector<Element*>& all) {
  element.disposed = true;
  all.push_back(&element);
  for (const auto& child : element.children) MarkDisposed(*child, all);
  if (!element.list) return;
  for (const auto& row : element.list->pool) {
    if (!row->parent && !row->disposed) MarkDisposed(*row, all);
  }
}

/// Then its text comes or goes with its first row.
bool SpeaksWhileEmpty(const Element& element) { return element.list && element.text && element.children.empty(); }

Contract::Entry* EntryBelowItem(const Element& element) {
  std::string path;
  for (const Element* at = &element; at->parent; at = at->parent) {
    const std::string& step = IsRow(*at) ? "*" : at->name;
    if (at == &element || (!step.empty() && at->kind != NodeKind::Group))
      path = step + (path.empty() ? "" : "/") + path;
    if (!at->parent->item.empty()) return path.empty() ? nullptr : &Contract::Instance().items[at->parent->item][path];
  }
  return nullptr;
}

}  // namespace

Element& Element::MakeIn(Element& parent) {
  parent.Attach(std::make_shared<Element>());
  return *parent.children.back();
}

void Element::Attach(std::shared_ptr<Element> child, int place) {
  child->parent = this;
  child->anchoredTo = Frame();
  child->reach = {};
  child->changed = true;
  changed |= SpeaksWhileEmpty(*this);
  children.insert(place < 0 || place > std::ssize(children) ? children.end() : children.begin() + place, child);
  for (Element* above = this; above; above = above->parent) above->changedBelow = above->disarranged = true;
}

std::shared_ptr<Element> Element::TakeFromParent() {
  auto self = shared_from_this();
  if (!parent) return self;
  parent->vacated = parent->vacated.Union(reach);
  std::erase(parent->children, self);
  parent->changed |= SpeaksWhileEmpty(*parent);
  for (Element* above = std::exchange(parent, nullptr); above; above = above->parent) {
    above->changedBelow = above->disarranged = true;
  }
  return self;
}

void Element::Dispose() {
  Backstage::Instance().disposed.push_back(TakeFromParent());
  std::vector<Element*> all;
  MarkDisposed(*this, all);
  for (Element* element : all) {
    element->life.End();
    element->holder.reset();
  }
}

Element* Element::Child(std::string_view childName) const {
  for (const auto& child : children) {
    if (child->name == childName) return child.get();
  }
  if (list) return nullptr;
  for (const auto& child : children) {
    const bool seeThrough =
        child->kind == NodeKind::Group || (child->name.empty() && child->layouts.size() <= 1 && child->item.empty());
    if (Element* found = seeThrough ? child->Child(childName) : nullptr) return found;
  }
  return nullptr;
}

std::vector<Element*> Element::InDrawOrder() const {
  std::vector<Element*> sorted(children.size());
  std::ranges::transform(children, sorted.begin(), [](const auto& child) { return child.get(); });
  if (!std::ranges::is_sorted(sorted, {}, &Element::order)) std::ranges::stable_sort(sorted, {}, &Element::order);
  return sorted;
}

bool Element::IsWithin(const Element& ancestor) const {
  return this == &ancestor || (parent && parent->IsWithin(ancestor));
}

bool Element::OnScreen() const {
  return Visible() && !wire.omitted && (parent ? parent->OnScreen() : this == Backstage::Instance().root.get());
}

void Element::UseAs(NodeKind use) {
  using enum NodeKind;
  if (Contract::Entry* entry = Asked()) entry->kinds.emplace(enumNames<Unknown, DropDown>[static_cast<size_t>(use)]);
  // A text or a picture that gets a click turns out to be the title or the icon of a button.
  const bool decided =
      kind != Unknown && !((kind == Text || kind == Picture) && (use == Button || use == Input || use == DropDown));
  if (!wire.invented || decided) return;
  kind = use;
  Disarrange();
}

Contract::Entry* Element::Asked() {
  if (!Contract::Find() || item.empty()) return AskedByName();
  Contract::Entry& entry = Contract::Instance().items[item][""];
  entry.supplied &= !wire.invented;
  return &entry;
}

Contract::Entry* Element::AskedByName() {
  Contract::Entry* entry = Contract::Find() ? EntryBelowItem(*this) : nullptr;
  if (entry) entry->supplied &= wire.omitted || !(wire.named || layouts.empty());
  return entry;
}

Rect Element::Frame() const {
  if (!screenLayout || size != Stage::designSize) return Area();
  const Vec2 screen = Backstage::Instance().root->size, corner = (size - screen) / 2;
  return {corner.x, corner.y, screen.x, screen.y};
}

Transform Element::ToParent() const {
  const Transform placed = Transform::Of(position + shift, {wire.fit, wire.fit});
  if ((scale == Vec2{1, 1} && turn == 0) || KeepsToItsCell(*this)) return placed;
  const Vec2 around = pivot * size;
  return placed * Transform::Of(around, scale, turn) * Transform::Of(around * -1.f);
}

Transform Element::ToRoot() {
  if (!parent) {
    Arrange();
    return {};
  }
  const Transform above = parent->ToRoot();
  return above * parent->Scrolled() * ToParent();
}

void Element::MoveTo(Vec2 to) {
  if (position == to) return;
  position = to;
  if (parent && parent->scroll) return Disarrange();
  Repaint();
}

void Element::Resize(Vec2 to) {
  if (size == to) return;
  size = to;
  if (text) text->layout.reset();
  if (virtualRows) Backstage::Instance().listsToFill.emplace_back(*this);
  RefitChildren();
  Disarrange();
}

void Element::RefitChildren() {
  const Rect to = Frame();
  for (const auto& child : children) {
    const Rect from = std::exchange(child->anchoredTo, to);
    // A wireframe list takes its size from its rows, so rows that followed it would drive it on for ever.
    if (from == to || (wire.invented && !wire.sized && IsRow(*child))) continue;
    const Stretch x = Following(child->anchor.x, to.x - from.x, to.Right() - from.Right());
    const Stretch y = Following(child->anchor.y, to.y - from.y, to.Bottom() - from.Bottom());
    Rect& drift = child->drift;
    drift = {drift.x + x.move, drift.y + y.move, drift.width + x.grow, drift.height + y.grow};
    child->MoveTo(child->position + Vec2{x.move, y.move});
    if (!child->fullScreen) child->Resize(child->size + Vec2{x.grow, y.grow});
  }
}

void Element::Repaint() {
  changed = true;
  for (Element* above = parent; above && !above->changedBelow; above = above->parent) above->changedBelow = true;
}

void Element::RepaintHosted() {
  holder->moved = true;
  for (Element* at = this; at && !at->changedBelow; at = at->parent) at->changedBelow = true;
}

void Element::Disarrange() {
  Repaint();
  for (Element* at = this; at; at = at->parent) at->disarranged = true;
}

void Element::Arrange() {
  if (!disarranged) return;
  for (const auto& child : children) child->Arrange();
  if (text && text->overflow == Overflow::Grow) Resize({size.x, LaidOutText().Size().y + 2 * padding.y});
  if (text && text->overflow == Overflow::Hug) {
    if (text->widest == 0) text->widest = size.x;
    Resize({std::ceil(LaidOutText().Size().x) + 2 * padding.x, size.y});
  }
  if (gauge) ArrangeGauge(*this);
  ArrangeWireframe(*this);
  if (flow && !virtualRows) LineUp(*this);
  for (const auto& child : children) child->Arrange();  // those that the lines above have resized
  if (scroll) MeasureContent(*this);
  disarranged = false;
}

Backstage::Backstage() { root->size = Stage::designSize; }

Backstage::~Backstage() { Clear(); }

Element& Backstage::Ghost() {
  disposed.push_back(std::make_shared<Element>());
  disposed.back()->disposed = true;
  return *disposed.back();
}

void Backstage::Settle() {
  root->Arrange();
  for (const Node& list : std::exchange(listsToFill, {})) {
    if (list) FillView(*list.Get());
  }
  root->Arrange();
}

void Backstage::Clear() {
  for (Element* top : {root.get(), wings.get()}) {
    while (!top->children.empty()) top->children.back()->Dispose();
  }
  BuryDisposed();
}

void Backstage::BuryDisposed() {
  // Widgets and handlers may dispose further nodes as they go.
  while (!disposed.empty()) std::exchange(disposed, {}).clear();
}

}  // namespace vextor
