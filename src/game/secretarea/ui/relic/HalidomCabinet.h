// What the two cabinets share. During a run they are opened with a HalidomBagWindowArgs, count the room's seconds and
// ask the room server; outside one, with nothing.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/secretarea/ui/room/SecondsLabel.h"

namespace vextor {

class HalidomCabinet : public EnforceWindow {
 public:
  bool IsOpaqueFullScreen() final { return true; }

 protected:
  void OnShown() override;
  void OnHide() override;
  /// At each opening, once `serverId` is known.
  virtual void Open() = 0;

  std::optional<int> serverId;

 private:
  void SetData(const EventArgs& args) final;

  SecondsLabel seconds_;
};

}  // namespace vextor
