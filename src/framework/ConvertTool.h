// Number conversions that never fail towards the caller: what cannot be converted is reported and counts as 0.
#pragma once

#include <cstdint>
#include <string>

#include "engine/Format.h"

namespace vextor {

struct ConvertTool {
  static int ToInt(std::string_view text);
  static int ToInt(int64_t number);

  /// To the nearest; halves go to the even neighbour.
  static int ToInt(float number);
  static int ToInt(double number);

  /// Commas may group the digits.
  static float ToFloat(std::string_view text);

  /// Cuts the fraction off.
  static int ToFloatToInt(std::string_view text);

  static std::string ToString(int64_t number) { return std::to_string(number); }
  static std::string ToString(float number);  ///< at most seven significant digits
  static std::string ToString(std::string_view format, FormatArg value) { return FormatList(format, {&value, 1}); }

  /// 0 when `b` is 0.
  static float GetDivisionResult(int a, int b) { return b == 0 ? 0 : static_cast<float>(a) / static_cast<float>(b); }

  /// Whether that bit is set; bit 0 is the lowest.
  static bool CheckLongByteOne(int64_t flags, int index) { return index >= 0 && index < 64 && (flags >> index & 1); }

  /// "12:34:56" becomes "12:34"; a text without a colon stays.
  static std::string TimeNoSecond(std::string_view time) { return std::string(time.substr(0, time.rfind(':'))); }
};

}  // namespace vextor
