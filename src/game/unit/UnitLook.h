// What a head, a card or a team's frame shows of a unit, whoever it is.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace vextor {

class HeroBase;
struct EnemyPropertyData;
struct HeroAttr;
struct HeroMainTableData;

struct UnitLook {
  /// In its skin. Empty for a unit that the tables do not know.
  static UnitLook Of(const HeroBase& unit);
  static UnitLook Of(const HeroMainTableData& row, int level, int star, int fashionId = 0);
  static UnitLook Of(const HeroMainTableData& row, const EnemyPropertyData& enemy);

  std::string_view picture;  ///< for UITool::GetHeroIcon; points into the tables
  int quality = 0;
  int star = 0;
  int level = 0;
  bool awake = false;
  bool atCap = false;  ///< at the highest level that its stars allow
};

/// Empty for an id that the table lacks.
std::string HeroNameById(int heroId);

enum class HealthIn { Expedition, SecretArea };

/// Health that carries over from fight to fight. The server keeps 0 for the unhurt and less than 0 for the fallen.
struct CarriedHealth {
  static constexpr CarriedHealth Of(int64_t kept, int64_t max) {
    return {kept == 0 ? max : kept < 0 ? 0 : kept, max, kept < 0};
  }
  static CarriedHealth Of(const HeroAttr& attr, HealthIn mode);

  constexpr bool Dead() const { return fallen; }

  int64_t left = 0, max = 0;
  bool fallen = false;
};

}  // namespace vextor
