// How far a hero has come on the way to the awakened form.
#pragma once

#include "game/common/Refusal.h"
#include "game/hero/HeroAwakeTables.h"

namespace vextor {

class NormalHero;

/// Whether the player's level is still too low for it.
bool AwakeningIsLocked();

/// Why there is no awakening to show; a hero may have one ahead or behind.
Refusal WhyNoAwakening(const NormalHero& hero);

struct Awakening {
  /// Five add to an attribute, and the last brings the skill and the new form.
  static constexpr int stepCount = 6, skillStep = stepCount - 1;

  static Awakening Of(const NormalHero& hero);

  /// Counted from 0; null for a step that the tables lack.
  const HeroAwakeContentDataTable* Step(int step) const;
  const HeroAwakeContentDataTable* Next() const { return Step(done); }

  const HeroAwakeDataTable* row = nullptr;  ///< null when the tables have none
  int done = 0;                             ///< steps
  int skillLevel = 1;                       ///< of the skill that it brings or changes
};

}  // namespace vextor
