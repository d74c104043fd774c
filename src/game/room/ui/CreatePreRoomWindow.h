// The settings of a team room: of a new one, or of the player's own.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/room/RoomEvents.h"

namespace vextor {

class CreatePreRoomWindow : public EnforceWindowOf<CreatePreRoomArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;

  void ListInstances();
  /// Of the chosen instance. Gives the place of the last one that is open, or 0.
  int ListDifficulties();
  void ListLevels();
  void Confirm();

  std::vector<const TeamIndexTableData*> indexList_;
  std::vector<const TeamRoomTableData*> diffList_;
};

}  // namespace vextor
