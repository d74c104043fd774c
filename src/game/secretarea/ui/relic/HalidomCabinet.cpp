/*
 * Reads the opening arguments into the room's server number and countdown, then hands over to the
 * subclass's Open. Arguments of another type leave serverId empty and stop the countdown, so one
 * window serves both uses.
 */
#include "game/secretarea/ui/relic/HalidomCabinet.h"

#include "game/secretarea/RelicWindowArgs.h"

namespace vextor {

void HalidomCabinet::OnShown() { InvokeEvent(MessageDefine::SetHalidomActive, BoolArg{false}); }

void HalidomCabinet::OnHide() { InvokeEvent(MessageDefine::SetHalidomActive, BoolArg{true}); }

void HalidomCabinet::SetData(const EventArgs& args) {
  const auto* room = args.As<HalidomBagWindowArgs>();
  serverId = room ? std::optional(room->serverId) : std::nullopt;
  if (room) {
    seconds_.Start(ui["countDown"], room->remainTime);
  } else {
    seconds_.Stop(ui["countDown"]);
  }
  Open();
}

}  // namespace vextor
