// Covers a switch of the game mode, from the event TransmitMod to the new mode's TransmitModEnd.
#pragma once

#include "framework/modes/IMod.h"
#include "framework/windows/SmartResWindow.h"

namespace vextor {

/// The loading screen and the intro transition; a door names them with client.Cover.
class CoverWindow : public SmartResWindow {
 public:
  CoverWindow();

  /// Which switch it covers; told before OnInit.
  virtual void SetData(const EventModTransmitArgs&) {}

  /// Calls `covered` when it hides the old mode; the base fades in.
  virtual void StartPlayTransmit(Action covered);
};

/// A window that somebody else has opened, as long as it lasts.
struct WatchedWindow {
  std::shared_ptr<SmartResWindow> ToScript() const { return window.lock(); }
  void FromScript(const std::shared_ptr<SmartResWindow>& given);

  std::weak_ptr<SmartResWindow> window;
};

class LoadingManager : public Single<LoadingManager> {
 public:
  LoadingManager();

  bool Covers() const { return Cover() != nullptr; }

  WatchedWindow pvpLoadWin;  ///< a second cover, which goes together with the manager's own

 private:
  void OnTransmitMod(const EventModTransmitArgs& request);
  void OnTransmitModEnd();
  Routine CoverAndSwitch(EventModTransmitArgs request);
  void OpenCover(const EventModTransmitArgs& request, Action covered);
  CoverWindow* Cover() const;

  std::weak_ptr<CoverWindow> cover_;
  bool everCovered_ = false;
  RoutineHandle covering_;
  Lifetime life_;
};

}  // namespace vextor
