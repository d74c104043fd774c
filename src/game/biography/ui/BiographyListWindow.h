// The plots to choose from: the heroes' biographies, or the stories of the activity instances.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/biography/ui/PlotLauncher.h"

namespace vextor {

class BiographyListWindow : public PageWindow {
  void OnInit() override;
  void InitData(const EventArgs& args) override;
  void Refresh() override;

  /// Selects that hero's plot, or else the first.
  void InitListData(int type, std::optional<int> heroId = {});
  void RefreshData();
  void DrawEntry(const PlotMainDataTable& plot, const Node& row) const;
  void ShowMainPic() const;
  void OnSelectItem(int index);
  void OnStart(const PlotMainDataTable& plot);

  /// Null while the list is empty.
  const PlotMainDataTable* Selected() const { return selected_ < std::ssize(plots_) ? plots_[selected_] : nullptr; }
  bool Skip() const { return ui["selectBtn"].Shown() && ui["selectBtn"].Selected(); }

  std::vector<const PlotMainDataTable*> plots_;
  int selected_ = 0;
  PlotLauncher launcher_{*this, [this] { return PlotChoice{.skip = Skip()}; }};
};

}  // namespace vextor
