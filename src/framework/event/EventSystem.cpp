#include "framework/event/EventSystem.h"

#include "engine/LogSystem.h"
#include "engine/time/Loop.h"

namespace vextor {

struct EventSystem::ClockEvent {
  EventId id;
  Action handler;
  double interval;  // 0 once a single shot has been fired
  Fires fires;
  double lastFire = GetServerTime();
};

EventSystem::~EventSystem() {
  for (const auto& [id, handlers] : events_) {
    for (size_t left = handlers.Count(); left > 0; --left) {
      LogSystem::Error("events do not unregister: id:{0}", EventId(id).Name());
    }
  }
  for (const auto& entry : clockEvents_) {
    if (const auto event = entry.lock(); event && event->interval > 0) {
      LogSystem::Error("clock events do not unregister: id:{0}", event->id.Name());
    }
  }
}

void EventSystem::Update() {
  while (!waiting_.empty()) {
    const Posted next = std::move(waiting_.front());
    waiting_.pop_front();
    cause = next.cause;
    InvokeEvent(next.id, next.args);
  }
  cause = {};
  FireClockEvents();
}

void EventSystem::PostEvent(EventId id, EventArgs args) { waiting_.push_back({id, std::move(args), cause}); }

const EventArgs* EventSystem::Waiting(EventId id) const {
  const auto last = std::ranges::find(waiting_.rbegin(), waiting_.rend(), id.number,
                                      [](const Posted& posted) { return posted.id.number; });
  return last == waiting_.rend() ? nullptr : &last->args;
}

void EventSystem::InvokeEvent(EventId id, const EventArgs& args) {
  if (const auto handlers = events_.find(id.number); handlers != events_.end()) handlers->second.Emit(args);
}

Subscription EventSystem::RegisterEvent(EventId id, EventHandler handler) {
  return events_[id.number].Connect(std::move(handler));
}

Subscription EventSystem::RegisterClockEvent(EventId id, Action handler, double interval, Fires fires) {
  auto event = std::make_shared<ClockEvent>(ClockEvent{id, std::move(handler), interval, fires});
  clockEvents_.push_back(event);
  return Subscription(std::move(event));
}

Subscription EventSystem::RegisterDateEvent(EventId id, Action handler, Date date) {
  const double due = GetUTCTime(date);
  Subscription event = RegisterClockEvent(id, std::move(handler), due > GetServerTime() ? due : 0, Fires::Once);
  clockEvents_.back().lock()->lastFire = 0;  // a date is so long after 1970, wherever the clock is set
  return event;
}

double EventSystem::GetUTCNow() { return Time::Utc() * 1000; }

void EventSystem::FireClockEvents() {
  if (clockEvents_.empty()) return;
  const double now = GetServerTime();
  for (size_t i = 0; i < clockEvents_.size(); ++i) {  // by position: a handler may register another
    const auto event = clockEvents_[i].lock();
    if (!event || event->interval <= 0) continue;
    event->lastFire = std::min(event->lastFire, now);  // the calendar may have been set back
    if (event->lastFire + event->interval > now) continue;
    event->lastFire = now;
    if (event->fires == Fires::Once) event->interval = 0;
    event->handler();
  }
  std::erase_if(clockEvents_, [](const auto& entry) { return entry.expired() || entry.lock()->interval <= 0; });
}

}  // namespace vextor
