#include "framework/ConvertTool.h"

#include <charconv>
#include <cmath>
#include <limits>
#include <optional>
#include <utility>

#include "engine/LogSystem.h"
#include "engine/Text.h"

namespace vextor {
namespace {

int Failed(std::string_view kind, const auto& value) {
  LogSystem::Error("{0} 转 int失败！！！ 原值为{1}", kind, value);
  return 0;
}

std::optional<float> ParseGrouped(std::string_view text) {
  std::string digits(text);
  std::erase(digits, ',');
  return ParseNumber<float>(digits);
}

int Narrow(double whole, std::string_view kind, const auto& original) {
  using Limits = std::numeric_limits<int>;
  return whole >= Limits::min() && whole <= Limits::max() ? static_cast<int>(whole) : Failed(kind, original);
}

}  // namespace

int ConvertTool::ToInt(std::string_view text) {
  const auto number = ParseNumber<int>(text);
  return number ? *number : Failed("string", text);
}

int ConvertTool::ToInt(int64_t number) {
  return std::in_range<int>(number) ? static_cast<int>(number) : Failed("long", number);
}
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
