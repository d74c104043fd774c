// The page on which heroes are used up, by a recipe, for another.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/gacha/GachaEvents.h"
#include "game/hero/Combining.h"

namespace vextor {

class HeroCombineWindow : public PageWindow {
  void OnInit() override;
  void InitData(const EventArgs& args) override;
  void OnHide() override;
  void Refresh() override;

  void OnSelectData(const HeroCombineTableData& recipe);
  void ShowBench();
  void ShowSlot(size_t slot);
  void ChooseMaterial(size_t slot);
  void OnClickCombine();
  Routine ShowCombineEffect();
  void ShowCombined();

  std::vector<Node> slots_, flames_;
  std::optional<CombineBench> bench_;             // none while the table has no recipe
  std::optional<GachaResultWindowArg> combined_;  // until it is shown, when its effect has ended
  RoutineHandle effect_;
};

}  // namespace vextor
