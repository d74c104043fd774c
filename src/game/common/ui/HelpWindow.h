// The help browser: topics at the left, of which one is unfolded, and the chosen text at the right.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/EnforceWindow.h"
#include "game/common/Help.h"

namespace vextor {

struct HelpConfigTableData;

/// Comes with OnRefreshHelpItem (the row to show) and OnRefreshHelp (the entry that has unfolded).
struct HelpItemArgs {
  const HelpConfigTableData* tableData = nullptr;
  Node item;
};

/// A main title and its rows.
struct HelpData {
  int id = 0;
  std::vector<const HelpConfigTableData*> data;
};

/// A topic, which unfolds into its sub-titles.
class HelpItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://HelpWindow/HelpBtn";

  void Init(HelpData helpData);
  /// Unfolds it and chooses that sub-title. Answers by how much the list must scroll on for it to be in view.
  float OnClickTitle(int subtitle);
  void CloseList();

  int MainTitle() const { return helpData_.id; }

 private:
  void OnInit() override { btnHeight_ = ui.Size().y; }
  void OnClickBtn();
  void OpenList();
  void FitTo(float listHeight) const;
  std::vector<const HelpConfigTableData*> SubTitles() const;

  HelpData helpData_;
  bool isOpen_ = false;
  float btnHeight_ = 0;
};

class HelpWindow : public EnforceWindowOf<HelpWindowArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;

  void GoToPage(const HelpConfigTableData& row);
  void OnRefreshHelpItem(const HelpItemArgs& chosen);
  void OnRefreshHelpMenu(const HelpItemArgs& unfolded);

  Node curItem_;
};

}  // namespace vextor
