// The map of a plot: its points and the lines between them, as far as the player has come, and the reward for all.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/PageWindow.h"
#include "game/biography/PlotRules.h"

namespace vextor {

class BiographyMapPoint : public Widget {
 public:
  static constexpr std::string_view item = "ui://PlotWindow/CmptPoint";

  /// `package` holds its icon.
  void Init(const PlotPointDisplayDataTable& point, std::string_view package, PointLook look) const;
};

class BiographyMapLine : public Widget {
 public:
  static constexpr std::string_view item = "ui://PlotWindow/CmptLine";

  LineLook Look() const { return LineLook{ui.Page("state")}; }
  void Look(LineLook look) const { ui.Page("state", static_cast<int>(look)); }
  void Secret(bool secret) const { ui.Page("type", secret ? 1 : 0); }
};

class BiographyMapWindow : public PageWindow {
  void OnInit() override;
  void InitData(const EventArgs& args) override;

  void BuildMap();
  void MarkPoints(const ServerBiographyData& story);
  void MarkLines(const ServerBiographyData& story, const PlotPointDisplayDataTable& point,
                 const PlotUIConfigDataTable& drawing) const;
  void CentreOn(Vec2 placeOnMap) const;
  void OnPinch(float factor) const;
  void ShowTip(const PlotPointDisplayDataTable& point);
  void RefreshRewardState() const;
  void OnGetReward() const;

  const PlotMainDataTable* plot_ = nullptr;
  Node map_;      // the view that scrolls
  Node sheet_;    // in it, as large as the zoomed drawing
  Node mapRoot_;  // the drawing
};

}  // namespace vextor
