// The popups over a search: what is known of its region, the banner of a new area, and the summary.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/searchgods/SearchGodsEvents.h"
#include "game/searchgods/SearchWindowArgs.h"
#include "game/searchgods/ui/RegionViews.h"

namespace vextor {

// These two post OnRefreshSearchGodWindow, however the player closes them.

class IntelligenceWindow : public EnforceWindowOf<IntelligenceWndArgs> {
  void OnInit() override;
  void OnHide() override { UnloadRegionMaps(); }
  void Refresh() override;
};

class NewRegionWindow : public EnforceWindowOf<SearchNewRegionData> {
  void OnInit() override;
  void OnHide() override { UnloadRegionMaps(); }
  void Refresh() override;
};

class SearchEndWindow : public EnforceWindowOf<SearchEndData> {
  void OnInit() override;
  void OnHide() override { UnloadRegionMaps(); }
  void Refresh() override;
  void ShowButtons(bool shown) const;
};

}  // namespace vextor
