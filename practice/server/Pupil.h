// The one role that has no tutorial behind it, and that is greeted with all that opens by itself.
#pragma once

#include "practice/server/Player.h"

namespace vextor::practice {

struct Schooling {
  bool isPupil = false;
};

inline bool IsPupil(Player& player) { return player.State<Schooling>().isPupil; }

}  // namespace vextor::practice
