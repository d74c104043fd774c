// The player's missions: those of the day with its chests, those of growth, and the groups of the guide.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/mission/ServerMissionData.h"

namespace vextor {

class MissionMainWindow : public PageWindow {
 public:
  /// From a group, back to all groups.
  void Close() override;

 private:
  void OnInit() override;
  void Announce() override {}  // the tutorials are not told of this page
  void OnShown() override;
  void InitData(const EventArgs&) override;

  void ShowTab();
  void RefreshTab();
  void RefreshActive() const;
  void RefreshGroups();
  void RefreshGroup() const;

  std::optional<MissionGuideGroupData> group_;  // the one that was opened last
};

}  // namespace vextor
