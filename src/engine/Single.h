// The base of services that exist once and are reached from everywhere.
#pragma once

#include <cassert>

namespace vextor {

/// Somebody owns a T as an ordinary value; while it lives, T::Instance() finds it. Nothing is made on demand, so
/// nothing survives its owner: not a restart of the client, not the end of a test.
template <class T>
class Single {
 public:
  static T& Instance() {
    assert(instance_ && "this service does not exist yet, or not any more");
    return *Find();
  }

  /// Null while there is none.
  static T* Find() { return static_cast<T*>(instance_); }

  Single(const Single&) = delete;
  Single& operator=(const Single&) = delete;

 protected:
  Single() {
    assert(!instance_ && "this service exists already");
    instance_ = this;
  }
  ~Single() { instance_ = nullptr; }

 private:
  static inline Single* instance_ = nullptr;
};

}  // namespace vextor
