// The materials of awakening come in families of three tiers, which can be turned into each other.
#pragma once

#include <cstdint>
#include <span>
#include <vector>

namespace vextor {

struct HeroAwakeMaterialDataTable;

struct MaterialFamily {
  /// Upwards or downwards; the numbers are the recipes' `type`.
  enum class Way { Synthesis = 0, Split = 1 };
  /// The first or the second step along that way.
  enum class Tier { Middle = 0, Senior = 1 };

  struct Conversion {
    int source = 0, target = 0;
    const HeroAwakeMaterialDataTable* recipe = nullptr;  ///< null where the table has none
  };

  /// What to offer a player who is short of one of its materials.
  struct Remedy {
    Tier tier = Tier::Middle;
    int64_t times = 0;  ///< as often as the bag allows, and no more than is missing
  };

  /// In the order of the constant "heroawake_material".
  static std::vector<MaterialFamily> All();

  /// The lowest first.
  std::span<const int> Materials() const;
  Conversion ConversionOf(Way way, Tier tier) const;
  Remedy RemedyFor(int itemId, int64_t missing, Way way) const;

  int id = 0;              ///< also that of its name's text
  std::vector<int> items;  ///< of its rows: the three tiers upwards, then downwards
};

}  // namespace vextor
