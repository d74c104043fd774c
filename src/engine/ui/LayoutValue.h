// A value in a package's file that knows its place, and the properties that a layout's node may have.
#pragma once

#include <boost/json/value.hpp>

#include "engine/ui/Layout.h"

namespace vextor {

/// Thrown by what reads a LayoutValue, and caught where the reading began.
struct LayoutMistake {
  std::string reason;
};

class LayoutValue {
 public:
  LayoutValue(const JsonValue& json, std::string place, std::string_view package, const Theme& theme)
      : json_(&json), place_(std::move(place)), package_(package), theme_(&theme) {}

  [[noreturn]] void Reject(std::string_view reason) const;

  template <class T>
  T As() const {
    T value{};
    const JsonFaults faults = ReadJsonValue(*json_, value, UnknownMembers::Report);
    if (!faults.empty()) Reject(faults.front().Text());
    return value;
  }
  Color AsColor() const;
  /// "Package/name", with this package's name if none is written.
  std::string AsAddress() const;

  /// Without the comments.
  std::vector<std::pair<std::string_view, LayoutValue>> Members() const;
  /// A value that is no list counts as a list of one.
  std::vector<LayoutValue> Elements() const;
  std::vector<LayoutValue> Exactly(size_t count) const;
  /// The theme's style of that name, if it has one.
  std::optional<LayoutValue> Style(std::string_view name) const;

  const JsonValue& Json() const { return *json_; }

 private:
  LayoutValue Inner(const JsonValue& json, std::string place) const {
    return {json, std::move(place), package_, *theme_};
  }

  const JsonValue* json_;
  std::string place_;
  std::string_view package_;
  const Theme* theme_;
};

/// Rejects a key that is no property.
Setter ReadProperty(std::string_view key, const LayoutValue& value);

}  // namespace vextor
