// The last few closed windows of one kind, kept so that opening them again costs nothing.
#pragma once

#include <algorithm>
#include <vector>

namespace vextor {

template <class Kind>
class RecyclePool {
 public:
  explicit RecyclePool(size_t capacity) : capacity_(capacity) {}

  /// Beyond the capacity the oldest is disposed.
  void Add(Kind& window) {
    if (window.IsDisposed()) return;
    windows_.push_back(&window);
    if (windows_.size() > capacity_) DisposeOldest();
  }

  /// Takes out the oldest whose `keyOf` is `key`; null if there is none.
  template <class Key, class KeyOf>
  Kind* Take(const Key& key, KeyOf keyOf) {
    const auto found = std::ranges::find(windows_, key, keyOf);
    if (found == windows_.end()) return nullptr;
    Kind* window = *found;
    windows_.erase(found);
    window->HideImmediately();  // it may be in the middle of its hide animation
    return window;
  }

  template <class Base>
  void Forget(const Base* window) {
    std::erase(windows_, window);
  }

  void Clear() {
    while (!windows_.empty()) DisposeOldest();
  }

 private:
  void DisposeOldest() {
    Kind* oldest = windows_.front();
    windows_.erase(windows_.begin());
    oldest->Dispose();
  }

  size_t capacity_;
  std::vector<Kind*> windows_;
};

}  // namespace vextor
