/*
 * Lists the biographies finished at least once and shows the ending pictures of the selected one.
 * InitData builds the list from the player's progress and draws the first selection; a click on a
 * row calls RefreshPic for another plot. Whether a picture is locked is settled when it is drawn.
 */
#include "game/biography/ui/BiographyAchiveWindow.h"

#include "framework/windows/UIManager.h"
#include "game/biography/BiographyArgs.h"
#include "game/biography/PlotRules.h"
#include "game/biography/ui/PlotPages.h"
#include "game/common/Help.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

void BiographyAchiveWindow::OnInit() {
  Content("PlotWindow", "PlotCollectionWindow", "PlotCollectionWindow");
  ui["closeButton"].Click([this] { Close(); });
  ui["helpBtn"].Click([] { OpenHelpWindow("heroStory"); });
}

void BiographyAchiveWindow::InitData(const EventArgs& args) {
  const int wanted = ValueOf(args.As<BiographyAchiveWindowArgs>(), &BiographyAchiveWindowArgs::plotId);
  std::vector<const PlotMainDataTable*> played;
  int selected = 0;
  for (const auto& [id, story] : Mirror<ServerBiographyList>().biographyDict) {
    if (story->finishCount() <= 0 || !story->rawData || story->rawData->type != PLOTINSTANCE_STORY) continue;
    // Taken before the push, the size is the index this plot is about to get: with two plots
    // already listed it is 2. If the wanted plot is not listed, the first row is selected.
    if (id == wanted) selected = std::ssize(played);
    played.push_back(story->rawData);
  }

  ui["plotCollectionList"].Rows(played.size(), [&](int index, Node row) {
    const PlotMainDataTable* plot = played[index];
    row.Text(LocalizedDataTool::GetString(plot->name)).Click([this, plot] { RefreshPic(*plot); });
  });
  // Cleared before the early return, or pictures from an earlier visit would remain beside an
  // empty list.
  ui["PlotCollectionPic"].Clear();
  if (played.empty()) return;
  ui["plotCollectionList"].Index(selected);
  RefreshPic(*played[selected]);
}

void BiographyAchiveWindow::RefreshPic(const PlotMainDataTable& plot) {
  const auto endings = Table<PlotDataSet>().GetAchievesList(plot.id);
  const BiographyPtr story = ProgressOf(plot.id);
  if (!endings.empty()) AddPackage(Format("UIRes/{0}", plot.window));
  ui["PlotCollectionPic"].Rows(endings.size(), [&](int index, Node row) {
    const PlotAchivesDataTable* ending = endings[index];
    // An ending's row has the id of its point, so the history of points tells whether it was
    // reached.
    const bool reached = story && story->FinishHistory(ending->id);
    row.Page("lock", reached ? 0 : 1)["loader"].Icon(plot.window, ending->smallpic);
    row["name"].Text(LocalizedDataTool::GetString(ending->name));
    // Captures by value, because the click comes after this function's locals are gone.
    row.Click([ending, reached] {
      if (!reached) return Windows().ShowPopWarningByIndex("PLOT_FINAL_LOCKED");
      ShowEndingPicture(*ending);
    });
  });
}

}  // namespace vextor
