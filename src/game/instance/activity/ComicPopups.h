// The comic of a skin instance, a page for each level, and the word that a new page has been won.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/instance/InstanceArgs.h"

namespace vextor {

struct LevelInfoData;

/// What a page, or a level, says while it waits for `level` to be passed.
std::string ComicLockText(const LevelInfoData& level);

class ActivityInstancePlotWindow : public EnforceWindowOf<ActivityInstancePlotWindowArgs> {
  void OnInit() override;
  void Refresh() override;

  void DrawPage(const Node& page, const LevelInfoData& level, const std::string& url);
  void ScrollIndex(int index, Scrolling how);

  int visibleIndex_ = 0;
};

class ActivityInstanceTipWindow : public EnforceWindowOf<ActivityInstanceTipWindowArgs> {
  void OnInit() override;
  void Refresh() override;
};

}  // namespace vextor
