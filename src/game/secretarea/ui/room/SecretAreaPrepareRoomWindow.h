// The first room of a run: the relics that the players carry into it, and the word to set out.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/secretarea/SecretAreaRoomData.h"

namespace vextor {

class SecretAreaPrepareRoomWindow : public EnforceWindowOf<SecretAreaRoomData> {
  void OnInit() override;
  void Refresh() override;
  void InitHalidomList() const;
  void OnClickAdj() const;
  void OnClickStart() const;

  RoutineHandle countDown_;
};

}  // namespace vextor
