// What is particular to the tower's team: heroes are hired for it.
#pragma once

#include <cstdint>
#include <vector>

namespace vextor {

struct InfiniteTowerHeroData;
struct LevelTeamArgs;
struct TeamSetup;

/// A hero that the tower offers.
struct HireOffer {
  static std::vector<HireOffer> All();

  bool Affordable() const;

  const InfiniteTowerHeroData* row = nullptr;
  int64_t left = 0;  ///< times that it can still be hired
};

/// The team page and popup before the chosen floor.
void SetUpTower(TeamSetup& setup, const LevelTeamArgs& args);

}  // namespace vextor
