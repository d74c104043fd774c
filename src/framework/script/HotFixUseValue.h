// Where the scripts that mend the client keep values between their calls.
#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <string>

#include "engine/Single.h"

namespace vextor {

/// One key may hold a value of each type.
class HotFixUseValue : public Single<HotFixUseValue> {
 public:
  // Assigning an empty tuple clears the five maps in one step; afterwards each getter answers as
  // it does for an unknown key.
  static void Reset() { Instance().values_ = {}; }

  // A key that is set again gets the new value, but only in the map of that type. After
  // SetIntValue("a", 1) and SetLongValue("a", 2) both values stand, and GetFloatValue("a") finds
  // nothing.
  static void SetStringValue(const std::string& key, std::string value) { Of<std::string>()[key] = std::move(value); }
  static void SetIntValue(const std::string& key, int32_t value) { Of<int32_t>()[key] = value; }
  static void SetFloatValue(const std::string& key, float value) { Of<float>()[key] = value; }
  static void SetLongValue(const std::string& key, int64_t value) { Of<int64_t>()[key] = value; }
  static void SetDoubleValue(const std::string& key, double value) { Of<double>()[key] = value; }

  // An absent string reads as "", just like a stored empty one; the other getters tell absence by
  // an empty optional.
  static std::string GetStringValue(const std::string& key) { return Get<std::string>(key).value_or(""); }
  static std::optional<int32_t> GetIntValue(const std::string& key) { return Get<int32_t>(key); }
  static std::optional<float> GetFloatValue(const std::string& key) { return Get<float>(key); }
  static std::optional<int64_t> GetLongValue(const std::string& key) { return Get<int64_t>(key); }
  static std::optional<double> GetDoubleValue(const std::string& key) { return Get<double>(key); }

 private:
  template <class T>
  using Values = std::map<std::string, T>;

  template <class T>
  static Values<T>& Of() {
    // The map is picked by its type alone, so the value types in the tuple must differ: a second
    // map of the same type would not compile.
    return std::get<Values<T>>(Instance().values_);
  }

  template <class T>
  static std::optional<T> Get(const std::string& key) {
    // Uses find, because operator[] would add the key merely by asking for it.
    const auto found = Of<T>().find(key);
    return found == Of<T>().end() ? std::nullopt : std::optional(found->second);
  }

  std::tuple<Values<std::string>, Values<int32_t>, Values<float>, Values<int64_t>, Values<double>> values_;
};

}  // namespace vextor
