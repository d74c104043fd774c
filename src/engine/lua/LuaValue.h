// The values of scripts as the client holds them. All of them may outlive their environment: then a table reads as
// empty and a call fails. The templates that take or give C++ values need LuaConvert.h.
#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <typeinfo>
#include <variant>
#include <vector>

#include "engine/Result.h"

namespace vextor {

class LuaEnv;
class LuaValue;
struct LuaAnchor;
struct LuaClassInfo;

using LuaValues = std::vector<LuaValue>;
using LuaArgs = std::span<const LuaValue>;

/// Keeps something that lives in an environment from being collected. Equal when they hold the same thing.
class LuaRef {
 public:
  LuaRef() = default;
  explicit LuaRef(std::shared_ptr<const LuaAnchor> anchor) : anchor_(std::move(anchor)) {}

  /// Null when this holds nothing or the environment is gone.
  LuaEnv* Env() const;
  explicit operator bool() const { return Env() != nullptr; }
  bool operator==(const LuaRef& other) const;
  /// Its own as long as somebody keeps it; null when this holds nothing.
  const void* Address() const;

 protected:
  friend class LuaState;
  friend class LuaValue;
  std::shared_ptr<const LuaAnchor> anchor_;
};

class LuaFunction : public LuaRef {
 public:
  using LuaRef::LuaRef;

  /// The first result, or the script's error with its traceback.
  template <class... Args>
  [[nodiscard]] Result<LuaValue> Call(const Args&... args) const;

  /// For callers that go on whatever happens: an error is logged and gives nil; an absent function just gives nil.
  template <class... Args>
  LuaValue operator()(const Args&... args) const;

  /// All the results.
  [[nodiscard]] Result<LuaValues> CallWith(LuaArgs args) const;

  /// "Scripts/UI/Shop.lua:12": where it begins.
  std::string Place() const;

 private:
  Result<LuaValue> First(LuaArgs args) const;
  LuaValue Logged(LuaArgs args) const;
};

/// Reading and writing follow the table's metatable, as in a script; an error raised there is logged.
class LuaTable : public LuaRef {
 public:
  using LuaRef::LuaRef;

  LuaValue Get(const LuaValue& key) const;
  LuaTable GetTable(std::string_view name) const;
  LuaFunction GetFunction(std::string_view name) const;

  template <class T>
  void Set(const LuaValue& key, const T& value) const;
  void SetValue(const LuaValue& key, const LuaValue& value) const;

  /// The values at 1, 2, 3 ... up to the table's length.
  LuaValues List() const;

  /// In no particular order.
  void ForEach(const std::function<void(const LuaValue& key, const LuaValue& value)>& visit) const;
};

/// An object of the client in the hands of scripts.
struct LuaObject {
  /// Finds the object and holds it for one use; gives null once it has died.
  using Reach = std::function<std::shared_ptr<void>()>;

  std::shared_ptr<const LuaClassInfo> type;
  Reach reach;
};

/// Any value. Scalars and texts belong to no environment, so C++ may write `LuaValues{3, "gift"}` anywhere.
class LuaValue {
 public:
  using Content = std::variant<std::monostate, bool, int64_t, double, std::string, LuaRef, LuaObject>;

  LuaValue();
  template <class T>
  requires std::is_arithmetic_v<T> LuaValue(T value) : LuaValue(Widen(value), Scalar{}) {}
  LuaValue(std::string text);
  LuaValue(std::string_view text);
  LuaValue(const char* text);
  LuaValue(const LuaRef& ref);
  LuaValue(LuaObject object);

  // Not inline: every file that exports a class would compile the variant again.
  LuaValue(const LuaValue&);
  LuaValue(LuaValue&&) noexcept;
  LuaValue& operator=(const LuaValue&);
  LuaValue& operator=(LuaValue&&) noexcept;
  ~LuaValue();

  bool IsNil() const;

  /// As a script's `if` sees it: all but nil and false.
  bool IsTrue() const;

  /// Empty handles when it is something else.
  LuaTable Table() const;
  LuaFunction Function() const;

  /// The value as a T, or why it is none: "expected a whole number, got string".
  template <class T>
  Result<T> As() const;

  /// The value as a T, or `fallback` when it is nil or no T.
  template <class T>
  T Or(T fallback) const;

  /// "nil", "boolean", "number", "string", "table", "function", or the class of an object.
  std::string TypeName() const;

  /// As a script's `tostring` gives it, without asking metatables.
  std::string ToString() const;

  const Content& Get() const { return content_; }

 private:
  struct Scalar {};
  LuaValue(bool value, Scalar);
  LuaValue(int64_t value, Scalar);
  LuaValue(double value, Scalar);

  template <class T>
  static auto Widen(T value) {
    using Whole = std::conditional_t<std::is_same_v<T, bool>, bool, int64_t>;
    return static_cast<std::conditional_t<std::is_integral_v<T>, Whole, double>>(value);
  }

  Content content_;
};

/// What a function returns that gives a script several results: `local open, left = CanOpenTarget(row)`.
struct LuaResults {
  LuaValue ToScript(LuaEnv& env) const;

  LuaValues values;
};

/// Format, with the values of a script for its placeholders.
std::string FormatScriptValues(std::string_view format, LuaArgs args);

}  // namespace vextor
