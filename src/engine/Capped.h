// Arithmetic for numbers that come from outside: a result that does not fit stops at the end of its type's range.
#pragma once

#include <algorithm>
#include <concepts>
#include <cstdint>
#include <limits>

namespace vextor {

constexpr int CappedInt(int64_t number) { return static_cast<int>(std::clamp<int64_t>(number, INT32_MIN, INT32_MAX)); }

template <std::signed_integral T>
constexpr T CappedSum(T a, std::type_identity_t<T> b) {
  using Limits = std::numeric_limits<T>;
  T sum;
  return !__builtin_add_overflow(a, b, &sum) ? sum : b < 0 ? Limits::min() : Limits::max();
}

template <std::signed_integral T>
constexpr T CappedDifference(T a, std::type_identity_t<T> b) {
  using Limits = std::numeric_limits<T>;
  T difference;
  return !__builtin_sub_overflow(a, b, &difference) ? difference : b > 0 ? Limits::min() : Limits::max();
}

constexpr int64_t CappedProduct(int64_t a, int64_t b) {
  int64_t product;
  return !__builtin_mul_overflow(a, b, &product) ? product : (a < 0) != (b < 0) ? INT64_MIN : INT64_MAX;
}

}  // namespace vextor
