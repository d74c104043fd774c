#include "engine/Format.h"

#include <charconv>
#include <cmath>
#include <optional>

namespace vextor {
namespace {

std::optional<uint8_t> SmallNumber(std::string_view text) {
  uint8_t number = 0;
  const auto [end, error] = std::from_chars(text.begin(), text.end(), number);
  if (error != std::errc{} || end != text.end()) return std::nullopt;
  return number;
}

template <class... Style>
std::string Digits(auto number, Style... style) {
  char digits[600];  // the largest double with the most decimals a placeholder can ask for
  return {digits, std::to_chars(digits, std::end(digits), number, style...).ptr};
}

std::string Shortest(std::integral auto number) { return Digits(number); }

/// In decimals, never with an exponent.
std::string Shortest(std::floating_point auto number) { return Digits(number, std::chars_format::fixed); }

/// What was reckoned in doubles ends after 15 digits: 0.1 + 0.2 is 0.3. Whole numbers keep all of theirs.
std::string Shortest(double number) {
  constexpr int sureDigits = 15;
  if (number != std::trunc(number)) {
    const std::string rounded = Digits(number, std::chars_format::scientific, sureDigits - 1);
    std::from_chars(rounded.data(), rounded.data() + rounded.size(), number);
  }
  return Digits(number, std::chars_format::fixed);
}

std::string Styled(std::string_view text, std::string_view) { return std::string(text); }

std::string Styled(auto number, std::string_view style) {
  const auto count = style.empty() ? std::nullopt : SmallNumber(style.substr(1));
  if (count && (style[0] == 'F' || style[0] == 'f')) {
    return Digits(static_cast<double>(number), std::chars_format::fixed, int{*count});
  }
  std::string text = Shortest(number);
  if (count && (style[0] == 'D' || style[0] == 'd')) {
    const size_t sign = number < 0 ? 1 : 0;
    if (text.size() - sign < *count) text.insert(sign, *count - (text.size() - sign), '0');
  }
  return text;
}

/// What the text between two braces stands for, if it is a placeholder.
std::optional<std::string> Fill(std::string_view placeholder, std::span<const FormatArg> args) {
  const size_t colon = placeholder.find(':');
  const auto index = SmallNumber(placeholder.substr(0, colon));
  if (!index || *index >= args.size()) return std::nullopt;
  const std::string_view style = colon == placeholder.npos ? "" : placeholder.substr(colon + 1);
  return std::visit([&](auto value) { return Styled(value, style); }, args[*index].value);
}

}  // namespace

std::string FormatList(std::string_view format, std::span<const FormatArg> args) {
  constexpr size_t enough = 1 << 20;  // a short format may name a long argument thousands of times
  std::string text;
  while (!format.empty() && text.size() < enough) {
    if (format.starts_with("{{") || format.starts_with("}}")) {
      format.remove_prefix(1);
    } else if (const size_t close = format[0] == '{' ? format.find_first_of("{}", 1) : format.npos;
               close != format.npos && format[close] == '}') {
      if (const auto filled = Fill(format.substr(1, close - 1), args)) {
        text += *filled;
        format.remove_prefix(close + 1);
        continue;
      }
    }
    text += format[0];
    format.remove_prefix(1);
  }
  return text;
}

}  // namespace vextor
