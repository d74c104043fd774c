// The one way to the code that only a phone has: calls by name go out, named texts come back.
#pragma once

#include <variant>

#include "engine/Result.h"
#include "engine/Signal.h"
#include "engine/Single.h"

namespace vextor {

/// An object on the far side. The backend numbers them.
struct NativeObject {
  int64_t handle = 0;
  bool operator==(const NativeObject&) const = default;
};

using NativeValue =
    std::variant<std::monostate, bool, int32_t, int64_t, std::string, std::vector<std::string>, NativeObject>;
using NativeArgs = std::vector<NativeValue>;

/// A class by its name, for its static methods, or an object.
using NativeTarget = std::variant<std::string, NativeObject>;

/// What a build for a phone supplies. It is called on the main thread.
class NativeBackend {
 public:
  virtual ~NativeBackend() = default;

  /// The reason of a failure is logged, so it must not quote an argument.
  virtual Result<NativeValue> Call(const NativeTarget& target, std::string_view method, const NativeArgs& args) = 0;
};

class NativeServices : public Single<NativeServices> {
 public:
  /// The application's screen on Android.
  static constexpr NativeObject activity{1};

  NativeServices() = default;

  /// The method "new" of a class makes an object. A failure is logged; arguments never are, for they hold keys.
  static Result<NativeValue> Call(const NativeTarget& target, std::string_view method, const NativeArgs& args = {});

  /// The same for a method that must answer a T.
  template <class T>
  static Result<T> Ask(const NativeTarget& target, std::string_view method, const NativeArgs& args = {}) {
    const Result<NativeValue> answer = Call(target, method, args);
    if (!answer) return answer.error();
    if (const T* value = std::get_if<T>(&*answer)) return *value;
    return Logged(target, method, "its answer is of another type");
  }

  /// For the backend, from any thread: `delivered` tells it on the main thread at the start of the next frame.
  static void Deliver(std::string name, std::string json);

  Signal<std::string_view /*name*/, std::string_view /*json*/> delivered;

  /// Without one every call fails.
  std::unique_ptr<NativeBackend> backend;

 private:
  static Failure Logged(const NativeTarget& target, std::string_view method, std::string_view reason);
};

}  // namespace vextor
