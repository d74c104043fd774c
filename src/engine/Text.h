// Cutting texts into pieces and reading numbers from them.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace vextor {

/// Without the white space at both ends.
std::string_view Trim(std::string_view text);

/// Empty pieces count, so there is always one more than there are separators. The pieces point into `text`.
std::vector<std::string_view> Split(std::string_view text, char separator);

/// Only the letters A to Z are changed.
std::string ToLower(std::string_view text);

/// What is put in is not searched again. An empty `from` occurs nowhere.
std::string ReplaceAll(std::string_view text, std::string_view from, std::string_view to);

/// The whole text as a decimal number that fits a T; white space around it and a sign are allowed.
/// T is int, int64_t, float or double.
template <class T>
std::optional<T> ParseNumber(std::string_view text);

}  // namespace vextor
