// The picture that a pool makes of itself on the page of draws: scenery, hero and name.
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

struct GachaPoolManager;

class PoolBanner : public Widget {
 public:
  void Show(const GachaPoolManager& pool);

  /// The hero sweeps in, and then the rest appears.
  void Enter();

 private:
  void OnInit() override;
  Routine StartAnim();
  void ShowScenery(bool shown) const;

  std::vector<Node> names_;
  Vec2 heroPlace_;
  RoutineHandle entrance_;
};

}  // namespace vextor
