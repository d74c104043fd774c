// The sign in the city that says what to do next. A tap leads there, or takes the reward that waits.
#pragma once

#include "engine/time/Lifetime.h"
#include "engine/ui/Node.h"

namespace vextor {

class NextMissionSign {
 public:
  NextMissionSign();

 private:
  void Refresh() const;

  Node ui_;
  Lifetime life_;
};

}  // namespace vextor
