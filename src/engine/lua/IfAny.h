// An empty list or text is true to a script that asks `if rewards then`. Answers that mean "there is none" are nil.
#pragma once

#include <optional>
#include <utility>

namespace vextor {

template <class Found>
std::optional<Found> IfAny(Found found) {
  return found.empty() ? std::nullopt : std::optional(std::move(found));
}

}  // namespace vextor
