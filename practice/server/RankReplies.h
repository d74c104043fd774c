// What the ranked matches need of their list.
#pragma once

#include "practice/server/Player.h"

namespace vextor::practice {

/// Who is about as good as the player: one of five, each match the next.
int64_t RivalFor(Player& player, int match);

}  // namespace vextor::practice
