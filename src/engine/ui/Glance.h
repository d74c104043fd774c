// A tap counts for what one has had time to see. The second half of a double click is not meant for the popup that the
// first has opened, nor any tap for a price that has only just changed.
#pragma once

#include <string>
#include <vector>

#include "engine/ui/Node.h"

namespace vextor {

class Glance {
 public:
  /// Whether a tap on this target, at this point of the root, must still be meant for what was there before.
  bool TooShort(Element& target, Vec2 point) const;

  /// A tap counts: its handlers are about to run, or have run.
  void BeginTap(const Node& target, Vec2 point);
  void EndTap();

  /// What a tap on the node leads to has changed.
  void Renew(const Node& node);

  /// Once a frame.
  void Watch();

 private:
  struct Renewal {
    Node node;
    double at;
  };

  // Of the last tap that counted. Times are real ones.
  Node target_, frame_, row_;
  std::string look_;  // of the row
  Vec2 point_;
  std::optional<double> tappedAt_;
  bool tapping_ = false;

  std::vector<Renewal> renewals_;
};

}  // namespace vextor
