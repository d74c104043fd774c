// Covers a switch of the game mode with a picture, a tip and, where there is something to wait for, a bar.
#pragma once

#include "framework/windows/LoadingManager.h"
#include "game/common/LoadingWindowArgs.h"

namespace vextor {

class LoadingWindow : public CoverWindow {
 public:
  void SetData(const EventModTransmitArgs& request) override { request_ = request; }

 private:
  void OnInit() override;
  void OnShown() override;
  void OnHide() override;
  void ShowDoor();
  void ShowPictureAndTip(bool behindDoor);
  void OnChangeLoadingState(const LoadingWindowArgs& progress);

  EventModTransmitArgs request_;
};

}  // namespace vextor
