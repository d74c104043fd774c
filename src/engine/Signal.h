// A list of listeners in which each stays exactly as long as its Subscription is kept.
#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <vector>

namespace vextor {

using Action = std::function<void()>;

/// Dropping it removes the listener. It may outlive the signal.
class [[nodiscard]] Subscription {
 public:
  Subscription() = default;
  explicit Subscription(std::shared_ptr<void> held) : held_(std::move(held)) {}
  Subscription(Subscription&&) = default;
  Subscription& operator=(Subscription&&) = default;

  void End() { held_.reset(); }
  explicit operator bool() const { return held_ != nullptr; }

 private:
  std::shared_ptr<void> held_;
};

/// Listeners run in the order in which they came. While they run, any of them may be added (it is called in the same
/// round) or removed (it is not called any more), and the signal may be emitted again or destroyed.
template <class... Args>
class Signal {
 public:
  using Listener = std::function<void(Args...)>;

  Signal() = default;
  Signal(const Signal&) = delete;
  Signal& operator=(const Signal&) = delete;
  ~Signal() { list_->slots.clear(); }

  Subscription Connect(Listener listener) {
    Sweep(*list_);
    auto slot = std::make_shared<Slot>(std::make_shared<Listener>(std::move(listener)));
    list_->slots.push_back(slot);
    return Subscription(std::move(slot));
  }

  void Emit(Args... args) const {
    const std::shared_ptr<List> list = list_;
    const Round round(*list);
    for (size_t i = 0; i < list->slots.size(); ++i) {
      if (const auto listener = ListenerOf(list->slots[i])) {
        (*listener)(args...);
      } else {
        list->anyGone = true;
      }
    }
  }

  size_t Count() const {
    return std::ranges::count_if(list_->slots, [](const auto& slot) { return !slot.expired(); });
  }

 private:
  // The subscription owns the slot; a running call owns only the listener, so it may end its own subscription.
  using Slot = std::shared_ptr<Listener>;

  struct List {
    std::vector<std::weak_ptr<Slot>> slots;
    int roundsUnderWay = 0;
    bool anyGone = false;  // noticed by a round
  };

  struct Round {
    explicit Round(List& list) : list(list) { ++list.roundsUnderWay; }
    ~Round() {
      --list.roundsUnderWay;
      if (list.anyGone) Sweep(list);
    }
    List& list;
  };

  static Slot ListenerOf(const std::weak_ptr<Slot>& slot) {
    const auto held = slot.lock();
    return held ? *held : nullptr;
  }

  static void Sweep(List& list) {
    if (list.roundsUnderWay > 0) return;
    std::erase_if(list.slots, [](const auto& slot) { return slot.expired(); });
    list.anyGone = false;
  }

  std::shared_ptr<List> list_ = std::make_shared<List>();
};

}  // namespace vextor
