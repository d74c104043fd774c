// Frames a picture with the player's name and head, takes a picture of that, and offers to keep it.
#pragma once

#include "engine/draw/Picture.h"
#include "framework/windows/EnforceWindow.h"
#include "game/sdk/ui/Sharing.h"

namespace vextor {

class ShareWindow : public EnforceWindowOf<ShareWindowArg> {
  void OnInit() override;
  void Refresh() override;
  void OnComposed(SharedPicture composed);
  void SaveLocal() const;
  void Close() override;

  SharedPicture saveCashe_;  // with the frame; null until it has been taken
};

}  // namespace vextor
