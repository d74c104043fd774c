// One mission of the duty, with the one thing that can be done about it: claim, donate, or go and do it.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/guild/GuildDutyData.h"
#include "game/mission/MissionTables.h"

namespace vextor {

/// Whether the duty has been drawn anew since the mission was given; if so, the player is told.
bool DutyMissionIsGone(int missionId);

class GuildMissionInfoWindow : public EnforceWindowOf<GuildMissionData> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;

  void Claim();
  void Go();
  void Donate();

  MissionTableData row_;  // empty for a mission that is not known
};

}  // namespace vextor
