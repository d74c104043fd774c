#include "game/beast/ui/GodbeastHead.h"

#include "game/beast/ui/GodbeastInfoUI.h"

namespace vextor {

void GodbeastHead::ShowTip(const Node& host) {
  if (unit) GodbeastInfoUI::Open(FloatingPanel::HostFor(ui, host)).Init(unit);
}

void GodbeastIconUI::ShowTip(const Node& host) {
  if (godBeast) GodbeastInfoUI::Open(FloatingPanel::HostFor(ui, host)).Init(godBeast);
}

}  // namespace vextor
