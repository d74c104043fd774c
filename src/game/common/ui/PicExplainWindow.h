// Pictures that explain something, each with a title, to be leafed through.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/common/Help.h"

namespace vextor {

class PicExplainWindow : public EnforceWindowOf<PicExplainWindowArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void OnHide() override;
  void Refresh() override;

  void ShowPage(int page, Scrolling how);

  int curPageNum_ = 0;
};

}  // namespace vextor
