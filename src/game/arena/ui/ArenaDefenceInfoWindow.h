// The attacks on the player's defence, each of which can be avenged once.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/arena/ArenaMessages.h"

namespace vextor {

class ArenaDefenceInfoWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override;

  void Refresh();
  void DrawRecord(const PVCRecord& record, const Node& row);
  void BeginRevenge(const GameMessage_GCPVCGetEnemyDetailRET& reply);
};

}  // namespace vextor
