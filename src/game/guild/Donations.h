// What a mission of the duty asks to be handed in, and what of the player's would do.
#pragma once

#include <optional>
#include <variant>

#include "game/bag/ServerEquipData.h"
#include "game/unit/NormalHero.h"

namespace vextor {

struct MissionTableData;

enum class Comparison { LE, E, GE };

struct DonateCondition {
  /// Always without a `refer`, never for an unknown comparison.
  bool Holds(int value) const;

  int refer = 0;
  Comparison comparison = Comparison::LE;
};

struct DonateHero {
  DonateCondition star, level, quality;
};
struct DonateEquip {
  DonateCondition star;
  int part = 0;
};
struct DonateMaterial {
  std::vector<int> mtrIds;  ///< those that would do, and of which the player has some
};

/// Opens DonateWindow.
struct DonateData {
  int missionId = 0;
  std::string missionDes;
  int tarCount = 0;  ///< exactly so many
  std::variant<DonateMaterial, DonateHero, DonateEquip> wanted;
  std::function<void()> OnDonateFinsh;  ///< when the donation has been sent
};

bool IsDonationMission(const MissionTableData& mission);

/// Nothing for other missions, and for one with too few parameters, which is logged.
std::optional<DonateData> DonationFor(const MissionTableData& mission);

/// The best first, but the plainest kind last. Those that may not be given are among them.
std::vector<std::shared_ptr<NormalHero>> GetDonateHeroList(const DonateHero& wanted);

/// In the order of the bag; none that is worn.
std::vector<EquipPtr> FilterEquip(const DonateEquip& wanted);

}  // namespace vextor
