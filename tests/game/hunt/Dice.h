// Dice of a test's own, so that its run does not depend on how often the game throws.
#pragma once

#include <algorithm>
#include <cstdint>
#include <random>

namespace vextor {

class Dice {
 public:
  explicit Dice(uint64_t seed) : bits_(seed) {}

  uint64_t Bits() { return bits_(); }
  /// 0 for a limit of 0.
  int Below(size_t limit) { return limit ? static_cast<int>(bits_() % limit) : 0; }
  bool Percent(int chance) { return Below(100) < chance; }
  auto OneOf(const auto& list) { return *std::next(std::begin(list), Below(std::size(list))); }
  void Shuffle(auto& list) { std::ranges::shuffle(list, bits_); }

 private:
  std::mt19937_64 bits_;
};

}  // namespace vextor
