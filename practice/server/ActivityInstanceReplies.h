// The activity in which the currency of the timed instances is exchanged.
#pragma once

#include "game/activity/ActivityMessages.h"
#include "practice/server/Player.h"

namespace vextor::practice {

struct LanternExchange {
  static constexpr int id = 2801;

  /// Answers by itself: the reply, and then the activity's new state.
  static void Trade(Player& player, const GameMessage_CGGetActivityRewards& request);

  activityInfo Info() const;

  int made = 0;
};

}  // namespace vextor::practice
