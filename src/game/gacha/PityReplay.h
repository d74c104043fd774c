// The stage pity. A stage is a hero quality, and each drawn hero of that quality fills one leaf of its fan; the hero
// after the last leaf closes the stage. The server counts, and the result popups replay what a draw has done.
#pragma once

#include <span>
#include <vector>

namespace vextor {

struct GachaPoolManager;
struct HeroInfo;

struct PityState {
  bool operator==(const PityState&) const = default;

  static PityState OfPlayer();

  int Leaves() const;  ///< 0 for a stage without a row
  bool Full() const { return count >= Leaves(); }

  int stage = 0;
  int count = 0;
};

enum class PityMove {
  Nothing,
  Fill,
  Full,  ///< fills the last leaf
  Close,
};

struct PityStep {
  PityMove move = PityMove::Nothing;
  PityState before, after;
};

/// One step for each quality. With `baodi10` the last hero is the guaranteed one, and closes no stage.
std::vector<PityStep> ReplayPity(PityState start, std::span<const int> qualities, bool baodi10);

/// The same for the heroes of a draw. Empty when there is nothing to show: the pity took no part, the draw has left
/// it where it was, or its stage has no row.
std::vector<PityStep> ReplayOfDraw(PityState before, std::span<const HeroInfo> heroes, int issecurity, bool baodi10);

/// 1 while the stage pity takes part in that pool's draws, else 0.
int IsSecurity(const GachaPoolManager& pool);

/// Of the hero's row; 0 without one.
int QualityOfDrawn(const HeroInfo& hero);

}  // namespace vextor
