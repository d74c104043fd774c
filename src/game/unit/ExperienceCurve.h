// How a unit rises: leaders, guardian beasts and heroes each have their own table and their own highest level.
#pragma once

#include <cstdint>
#include <optional>

namespace vextor {

struct expChange;
struct HeroMainTableData;

struct ExperienceCurve {
  /// What it takes to leave that level; 0 where the tables do not say.
  int Needed(int level) const;

  /// None where the tables do not say.
  std::optional<int> Cap() const;

  /// All that the change has brought, the levels passed included.
  int64_t Gained(const expChange& change) const;

  const HeroMainTableData& unit;
  int star = 1;
};

}  // namespace vextor
