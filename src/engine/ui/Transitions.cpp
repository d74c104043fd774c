// A component's named animations. They run in real time, so the UI moves on while a battle is slowed or paused.
#include "engine/ui/Transitions.h"

#include <ranges>

#include "engine/ui/Element.h"
#include "engine/ui/Layout.h"

namespace vextor {
namespace {

using Steps = std::vector<TransitionStep>;

const Steps* StepsOf(const Element& element, std::string_view transition) {
  for (const auto& layout : element.layouts | std::views::reverse) {
    if (const auto found = layout->transitions.find(transition); found != layout->transitions.end())
      return &found->second;
  }
  return nullptr;
}

float LengthOf(const Steps& steps) {
  float length = 0;
  for (const TransitionStep& step : steps) length = std::max(length, step.start + step.time);
  return length;
}

void Apply(const Node& owner, const TransitionStep& step, float seconds) {
  const Node node = owner.Find(step.node);
  if (!node) return;
  const bool begun = seconds >= step.start;
  const float t = Eased(step.ease, step.time > 0 ? (seconds - step.start) / step.time : begun);
  const auto between = [t](const auto& ends) { return Lerp((*ends)[0], (*ends)[1], t); };
  if (step.alpha) node.Alpha(between(step.alpha));
  if (step.scale) node.Scale(Vec2{1, 1} * between(step.scale));
  if (step.turn) node.Turn(between(step.turn));
  if (step.shown) node.Show(*step.shown == begun);
  if (step.move && node.Get()->shift != between(step.move)) {
    node.Get()->shift = between(step.move);
    node.Get()->Repaint();
  }
}

/// Where several steps change the same thing, the last that has begun decides, or else the first.
void Seek(const Node& owner, const Steps* steps, float seconds) {
  if (!steps) return;
  for (const TransitionStep& step : *steps | std::views::reverse) {
    if (step.start > seconds) Apply(owner, step, seconds);
  }
  for (const TransitionStep& step : *steps) {
    if (step.start <= seconds) Apply(owner, step, seconds);
  }
}

PlayingTransition& Ask(Element& element, std::string_view transition) {
  if (Contract::Entry* entry = element.Asked()) {
    entry->transitions.emplace(transition);
    if (!element.wire.invented && !StepsOf(element, transition))
      entry->missing.insert("transition " + std::string(transition));
  }
  return element.transitions[std::string(transition)];
}

enum class Way { Forwards, Backwards };

void StartTransition(Element& element, std::string_view transition, Way way, Action done, int times) {
  PlayingTransition& playing = Ask(element, transition);
  const Steps* steps = StepsOf(element, transition);  // the element keeps them, and the tween ends with it
  const float length = steps ? LengthOf(*steps) : playing.inventedLength;
  const auto seek = [owner = Node(element), steps, length, way](float t) {
    Seek(owner, steps, (way == Way::Forwards ? t : 1 - t) * length);
  };
  playing.tween.Kill();
  playing.endsAt = Time::Now(TimeBase::Real) + length * times;
  playing.tween = Tweens::Instance().Start(length, seek, Ease::Linear);
  playing.tween.RealTime().Loops(times).While(element.life.Token()).Then(std::move(done));
  seek(0);
}

}  // namespace

bool HasTransition(const Node& node, std::string_view transition) { return node && StepsOf(*node.Get(), transition); }

const Node& Node::Play(Name transition, Action done, int times) const {
  if (Element* element = Get()) StartTransition(*element, transition, Way::Forwards, std::move(done), times);
  return *this;
}

const Node& Node::PlayBackwards(Name transition, Action done) const {
  if (Element* element = Get()) StartTransition(*element, transition, Way::Backwards, std::move(done), 1);
  return *this;
}

const Node& Node::Stop(Name transition) const {
  if (Element* element = Get()) Ask(*element, transition).tween.Kill();
  return *this;
}

const Node& Node::Skip(Name transition) const {
  if (Stop(transition)) Seek(*this, StepsOf(*Get(), transition), std::numeric_limits<float>::max());
  return *this;
}

const Node& Node::Rewind(Name transition) const {
  if (Stop(transition)) Seek(*this, StepsOf(*Get(), transition), 0);
  return *this;
}

bool Node::Playing(Name transition) const {
  return *this && std::ranges::any_of(Get()->transitions, [&](const auto& entry) {
    return (transition.empty() || entry.first == transition) && entry.second.tween.Running();
  });
}

float Node::PlayLeft() const {
  double left = 0;
  if (!*this) return 0;
  for (const auto& [name, playing] : Get()->transitions) {
    if (playing.tween.Running()) left = std::max(left, playing.endsAt - Time::Now(TimeBase::Real));
  }
  return static_cast<float>(left);
}

const Node& Node::Lasts(Name transition, float seconds) const {
  if (Element* element = Get()) Ask(*element, transition).inventedLength = seconds;
  return *this;
}

Wait Played(const Node& node, std::string_view transition) {
  node.Play(transition);
  return Until([node, name = std::string(transition)] { return !node.Playing(name); });
}

}  // namespace vextor
