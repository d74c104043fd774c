// Room servers give their verdicts unasked, and the battle's mode shows them. One that finds the battle left still
// brings what it brings.
#pragma once

#include "engine/time/Lifetime.h"
#include "framework/event/EventArgs.h"
#include "framework/modes/IMod.h"
#include "game/battle/Verdicts.h"

namespace vextor {

struct LateVerdict {
  ModType battle;
  MessageDefine event;
  void (*takeEarnings)(const EventArgs& verdict);
};

/// Of the types of battle that have such verdicts: client.Recipes<LateVerdictRows>().
using LateVerdictRows = std::vector<LateVerdict>;

template <Message Verdict>
void TakeEarningsOf(const EventArgs& args) {
  const auto* verdict = args.As<Verdict>();
  if (!verdict) return;
  if constexpr (requires { verdict->scenerewardinfo; }) {
    TakeEarnings(SceneEarnings(*verdict, {}));
  } else {
    TakeEarnings(Earnings(*verdict, {}));
  }
}

struct LateVerdicts {
  LateVerdicts();

  Lifetime life;
};

}  // namespace vextor
