// The arena's arithmetic: tiers, series of fights, and what a fight has done to the player's standing.
#pragma once

#include "game/arena/ArenaMessages.h"
#include "game/arena/ArenaTables.h"

namespace vextor {

/// The first tier whose band holds the score; null when none does.
const PVCClassTableData* GetPVCLevelDataByScore(int64_t score);
/// The one after that. The last tier is its own next.
const PVCClassTableData* GetPVCNextLevelDataByScore(int64_t score);
/// The name of that tier's badge, or empty.
std::string GetPVCLevelByScore(int64_t score);

/// Fights until so many are won, or lost: a match, or those against one coach.
struct FightSeries {
  static FightSeries OfMatch(int win, int lose);
  static FightSeries OfCoach(const PVCTrain& coach);

  bool Over() const { return win == winLimit || lose == loseLimit; }
  /// Of the coming fight, from 1.
  int64_t FightNumber() const { return std::min(int64_t{win} + lose + 1, int64_t{winLimit} + loseLimit); }

  int win = 0, lose = 0;
  int winLimit = 0, loseLimit = 0;
};

/// The values are the pages of a coach's row.
enum class CoachState { Ready, Prepare, Lock };
CoachState StateOf(const PVCTrain& coach);

/// The player's standing after a fight.
struct TierProgress {
  enum class Outcome { Kept, Promoted, Lost };

  /// None for a tier that the table lacks.
  static std::optional<TierProgress> After(const GameMessage_GCPVCFightResultRET& fight);

  Outcome outcome = Outcome::Kept;
  const PVCClassTableData* tier = nullptr;
  int64_t before = 0, gained = 0;
  int64_t inTier = 0, tierSize = 0;
  const PVCClassTableData* next = nullptr;  ///< null at the top
  int64_t needed = 0;
};

/// With one entry for each kind of item, in the order of their first mention.
rewardsInfo ComebineRes(rewardsInfo rewards);

}  // namespace vextor
