// Counts the seconds that are left for a choice into a text. The server ends the choice, so nothing happens at 0.
//
//   seconds_.Start(ui["countDown"], args.remainTime);
#pragma once

#include "engine/time/Lifetime.h"
#include "engine/ui/Node.h"

namespace vextor {

/// It runs on real time, whatever the battle's speed, and also while its window is covered.
class SecondsLabel {
 public:
  /// In place of a count that is running.
  void Start(const Node& text, double seconds);
  /// Empties the text.
  void Stop(const Node& text);
  /// 0 once the time is up.
  double Left() const;

 private:
  Routine Count(Node text) const;

  double end_ = 0;
  Lifetime counting_;
};

}  // namespace vextor
