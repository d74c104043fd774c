// What travels with an event, to a mode or to a window: any one plain record, or none.
#pragma once

#include <memory>
#include <string>
#include <type_traits>
#include <typeindex>
#include <vector>

namespace vextor {

class LuaEnv;
class LuaValue;

/// Copies share the record. A receiver asks for the type that it expects and ignores any other.
class EventArgs {
  struct Unrelated;

 public:
  EventArgs() = default;

  // The last condition keeps out the converts-to-anything probes with which reflection counts fields.
  template <class T>
  requires(std::is_class_v<T> && !std::is_same_v<T, EventArgs> && !std::is_convertible_v<T, Unrelated*>)
      EventArgs(T record)
      : record_(std::make_shared<T>(std::move(record))), type_(typeid(T)) {}

  /// For those who know a record's type only at run time: the codec and the script binding.
  EventArgs(std::shared_ptr<const void> record, std::type_index type) : record_(std::move(record)), type_(type) {}

  /// The record if it is a T, else null.
  template <class T>
  const T* As() const {
    return type_ == typeid(T) ? static_cast<const T*>(record_.get()) : nullptr;
  }

  explicit operator bool() const { return record_ != nullptr; }
  const std::shared_ptr<const void>& Address() const { return record_; }
  std::type_index Type() const { return type_; }

  // Scripts see messages, exported records and their own values; any other record reaches them as nil.
  LuaValue ToScript(LuaEnv& env) const;
  void FromScript(const LuaValue& value);

 private:
  std::shared_ptr<const void> record_;
  std::type_index type_ = typeid(void);
};

// Records for a value or two. Those that say more stand with their subject, and a server's reply travels as itself.

struct BoolArg {
  bool boolValue = false;
};
struct StringArg {
  std::string stringValue;
};
struct IntArg {
  int intValue = 0;
};
struct IntArg2 {
  int intValue1 = 0;
  int intValue2 = 0;
};
struct IntBoolArg {
  int intValue = 0;
  bool boolValue = false;
};
struct FloatArg {
  float floatValue = 0;
};
struct ListArg {
  std::vector<int> listArg;
};

/// Several records at once.
struct CommonEventArgs {
  /// None for an index outside the list.
  EventArgs operator[](int index) const {
    return index >= 0 && index < std::ssize(objects) ? objects[index] : EventArgs();
  }

  std::vector<EventArgs> objects;
};

}  // namespace vextor
