// Who of a shared run is ready to leave the room. It is opened with a SecretAreaRoomData.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/secretarea/SecretAreaRoomData.h"

namespace vextor {

class TeamMemberWindow : public EnforceWindow {
 public:
  /// Without a record it goes on with the one that it has.
  void SetData(const EventArgs& args) override;

  /// Opens the relic cabinet.
  void OnClickAdj() const;

 private:
  void OnInit() override;
  void UpdataPlayerState(const std::vector<bool>& readyState) const;

  SecretAreaRoomData data_;
};

}  // namespace vextor
