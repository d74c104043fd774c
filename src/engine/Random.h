// The game's dice. Tests and plays seed them, so that a run can be repeated.
#pragma once

#include <cstdint>

namespace vextor {

struct Random {
  static void Seed(uint32_t seed);

  /// From `from` up to but without `to`; `from` when that range is empty.
  static int Range(int from, int to);
  static float Range(float from, float to);

  /// One element of a list that is not empty. A single one costs no throw of the dice.
  static const auto& Pick(const auto& list) {
    return list[list.size() == 1 ? 0 : Range(0, static_cast<int>(list.size()))];
  }
};

}  // namespace vextor
