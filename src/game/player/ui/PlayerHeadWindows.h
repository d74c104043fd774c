// Choosing a portrait and its frame, and the notice of one that the player had already.
#pragma once

#include <set>

#include "framework/windows/EnforceWindow.h"
#include "game/bag/ServerBagData.h"

namespace vextor {

class PlayerHeadChangeWindow : public EnforceWindow {
  /// The portraits, or the frames.
  struct Tab {
    std::vector<const PlayerHeadTableData*> rows;  ///< those owned first
    const PlayerHeadTableData* chosen = nullptr;
    std::set<int> unseen;
  };

  void OnInit() override;
  void OnShown() override;
  void SetData(const EventArgs&) override;

  bool OnFrames() const { return ui.Page("change") == 1; }
  Tab& Shown() { return OnFrames() ? frames_ : portraits_; }
  bool IsCurrent(const PlayerHeadTableData& row) const;

  void OnTagChange();
  void RefreshList();
  void ShowDescript(const PlayerHeadTableData* row) const;
  void OnSave();
  void OnChanged();

  Tab portraits_, frames_;
  std::optional<double> lastSaveTime_;          // real time
  const PlayerHeadTableData* saved_ = nullptr;  // until it is worn
};

class PlayerHeadExistWindow : public EnforceWindowOf<PlayerHeadExistWindowArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
};

}  // namespace vextor
