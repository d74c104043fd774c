// The page of a search that is under way. It is drawn anew from the mirror at every showing.
#pragma once

#include "framework/windows/PageWindow.h"

namespace vextor {

struct SearchGodsLevelTableData;
struct SearchGodsMainTableData;

class SearchGodWindow : public PageWindow {
  void OnInit() override;
  void OnShown() override;
  void OnHide() override;

  void OnRefreshSearchGodWindow();
  void ShowGrade(const SearchGodsMainTableData& region, const SearchGodsLevelTableData& grade);
  /// `side` is 0 on the left, 1 on the right.
  void ShowBattle(int levelId, int side);
  void BackToSearchBegin();
};

}  // namespace vextor
