#include "engine/ui/Glance.h"

#include "engine/ui/Element.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Touches.h"

namespace vextor {
namespace {

constexpr double leastSeconds = 0.5;  // no double click takes longer
constexpr float fingertip = 48;       // nor are its halves further apart

template <class Test>
Node Around(Element& element, Test test) {
  Element* around = &element;
  while (around && !test(*around)) around = around->parent;
  return around ? Node(*around) : Node();
}

Node FrameAround(Element& element) {
  return Around(element, [](const Element& frame) { return frame.window != nullptr; });
}

double CameOrWentAt(const Node& frame) { return frame ? frame.Get()->cameOrWentAt : 0; }

/// What tells a row from its neighbours: the words and pictures. Numbers may count.
void Describe(const Element& element, std::string& look) {
  if (!element.Visible()) return;
  if (element.text)
    std::ranges::copy_if(element.text->value, std::back_inserter(look), [](char c) { return c < '0' || c > '9'; });
  if (element.picture) look += element.picture->address;
  for (const auto& child : element.children) Describe(*child, look);
}

std::string LookOf(const Node& row) {
  std::string look;
  if (row) Describe(*row.Get(), look);
  return look;
}

}  // namespace

bool Glance::TooShort(Element& target, Vec2 point) const {
  const double latest = Time::Now(TimeBase::Real) - leastSeconds;
  const auto concerns = [&](const Renewal& renewal) {
    return renewal.node && renewal.at > latest && target.IsWithin(*renewal.node.Get());
  };
  if (std::ranges::any_of(renewals_, concerns)) return true;
  if (!tappedAt_ || (point - point_).Length() > fingertip) return false;

  const Node frame = FrameAround(target);
  const double cameAt = CameOrWentAt(frame);
  if (frame == frame_ && cameAt == 0) {
    if (Node(target) == target_) return false;
    // It has stood beside what was tapped, unless something has taken the place of that.
    Element* there = TapTarget(HitElement(point_));
    if (there && Node(*there) == target_) return false;
  }
  return std::max({*tappedAt_, cameAt, CameOrWentAt(frame_)}) > latest;
}

void Glance::BeginTap(const Node& target, Vec2 point) {
  target_ = target;
  frame_ = FrameAround(*target.Get());
  row_ = Around(*target.Get(), IsRow);
  point_ = point;
  tappedAt_ = Time::Now(TimeBase::Real);
  if (frame_) frame_.Get()->cameOrWentAt = 0;
  tapping_ = true;
}

void Glance::EndTap() {
  tapping_ = false;
  look_ = LookOf(row_);  // as the tap itself has changed it
}

void Glance::Renew(const Node& node) {
  if (!node.OnScreen()) return;
  // Who changes it by a tap on something else sees it coming.
  if (tapping_ && target_ && !target_.Get()->IsWithin(*node.Get())) return;
  renewals_.push_back({node, Time::Now(TimeBase::Real)});
}

void Glance::Watch() {
  const double latest = Time::Now(TimeBase::Real) - leastSeconds;
  std::erase_if(renewals_, [latest](const Renewal& renewal) { return renewal.at <= latest; });
  if (!row_) return;
  // The next row may have moved up.
  if (std::string look = LookOf(row_); look != look_) {
    look_ = std::move(look);
    Renew(row_);
  }
}

}  // namespace vextor
