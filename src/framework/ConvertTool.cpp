#include "framework/ConvertTool.h"

#include <charconv>
#include <cmath>
#include <limits>
#include <optional>
#include <utility>

#include "engine/LogSystem.h"

namespace vextor {
namespace {

int Failed(std::string_view kind, const auto& value) {
  LogSystem::Error("{0} 转 int失败！！！ 原值为{1}", kind, value);
  return 0;
}

template <class Number>
std::optional<Number> Parse(std::string_view text) {
  constexpr std::string_view blanks = " \t\r\n";
  text.remove_prefix(std::min(text.find_first_not_of(blanks), text.size()));
  text = text.substr(0, text.find_last_not_of(blanks) + 1);
  if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
  Number number{};
  const auto [end, error] = std::from_chars(text.begin(), text.end(), number);
  return error == std::errc{} && end == text.end() ? std::optional(number) : std::nullopt;
}

std::optional<float> ParseGrouped(std::string_view text) {
  std::string digits(text);
  std::erase(digits, ',');
  return Parse<float>(digits);
}

int Narrow(double whole, std::string_view kind, const auto& original) {
  using Limits = std::numeric_limits<int>;
  return whole >= Limits::min() && whole <= Limits::max() ? static_cast<int>(whole) : Failed(kind, original);
}

}  // namespace

int ConvertTool::ToInt(std::string_view text) {
  const auto number = Parse<int>(text);
  return number ? *number : Failed("string", text);
}

int ConvertTool::ToInt(int64_t number) { return std::in_range<int>(number) ? static_cast<int>(number) : Failed("long", number); }
int ConvertTool::ToInt(float number) { return Narrow(std::nearbyint(number), "float", number); }
int ConvertTool::ToInt(double number) { return Narrow(std::nearbyint(number), "double", number); }

float ConvertTool::ToFloat(std::string_view text) {
  const auto number = ParseGrouped(text);
  return number ? *number : static_cast<float>(Failed("float", text));
}

int ConvertTool::ToFloatToInt(std::string_view text) { return Narrow(std::trunc(ToFloat(text)), "float", text); }

std::string ConvertTool::ToString(float number) {
  char digits[32];
  return {digits, std::to_chars(digits, std::end(digits), number, std::chars_format::general, 7).ptr};
}

}  // namespace vextor
