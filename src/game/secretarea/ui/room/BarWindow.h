// The strip that stays over every room of a run: the party's relics, skills and curses, the map, the time, the way out.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/secretarea/SecretAreaRoomData.h"

namespace vextor {

class BarWindow : public EnforceWindowOf<SecretAreaRoomData> {
 public:
  static constexpr int order = 1200;  ///< above the room's popups and the map

 private:
  void OnInit() override;
  void Refresh() override;
  void FollowMap(bool open) const;
  void InitHaildomList() const;
  void OnClickMap();
  void OnSecretAreaBoxUpdata(const GameMessage_RCHalidomBoxUpdateRET& update);
  void OnSecretAreaUpdataPosSkill(const GameMessage_RCSecretEvenRET& outcome);
};

}  // namespace vextor
