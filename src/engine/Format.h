// Fills the numbered placeholders of the game's texts: Format("{0}:{1:D2}", 7, 5) is "7:05".
#pragma once

#include <concepts>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <variant>

namespace vextor {

/// One value for a placeholder. A text is borrowed, not copied.
struct FormatArg {
  FormatArg(std::string_view text) : value(text) {}
  FormatArg(const std::string& text) : value(std::string_view(text)) {}
  FormatArg(const char* text) : value(std::string_view(text)) {}
  FormatArg(bool flag) : value(flag ? "True" : "False") {}
  FormatArg(float number) : value(number) {}
  FormatArg(double number) : value(number) {}
  template <class T>
  requires std::integral<T> || std::is_enum_v<T> FormatArg(T number) : value(static_cast<int64_t>(number)) {}
  /// A wrapper that stands for its Value, such as a field of a message.
  template <class T, class Value = typename T::Value>
  FormatArg(const T& wrapper) : FormatArg(static_cast<const Value&>(wrapper)) {}

  std::variant<std::string_view, int64_t, float, double> value;
};

/// Placeholders are {n}, {n:Dk} (at least k digits) and {n:Fk} (k decimals); "{{" and "}}" are braces. Formats come
/// from tables, so one that does not fit its arguments is no error: the placeholder stays as it is written.
std::string FormatList(std::string_view format, std::span<const FormatArg> args);

template <class... Args>
std::string Format(std::string_view format, const Args&... args) {
  const std::initializer_list<FormatArg> list{FormatArg(args)...};
  return FormatList(format, {list.begin(), list.size()});
}

}  // namespace vextor
