#include "game/leader/ui/LeaderHead.h"

#include "game/leader/ui/LeaderInfoUI.h"

namespace vextor {

void LeaderHead::ShowTip(const Node& host) {
  if (unit) LeaderInfoUI::Open(FloatingPanel::HostFor(ui, host)).Init(unit);
}

void LeaderIcon::ShowTip(const Node& host) {
  if (leaderHero) LeaderInfoUI::Open(FloatingPanel::HostFor(ui, host)).Init(leaderHero);
}

}  // namespace vextor
