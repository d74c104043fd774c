#include "game/biography/ui/PlotPages.h"

#include "framework/windows/UIManager.h"
#include "game/biography/BiographyArgs.h"
#include "game/biography/PlotRules.h"
#include "game/common/Refusal.h"

namespace vextor {
namespace {

void OpenIfPlayed(int plotId, WindowPage page, const EventArgs& args) {
  if (!Refused(HasPlotHistory(plotId) ? "" : "PLOT_NO_END")) Windows().GoToPage(page, args);
}

}  // namespace

void OpenPlotMap(int plotId) { OpenIfPlayed(plotId, WindowPage::BiographyMapWindow, BiographyMapWindowArgs{plotId}); }

void OpenPlotCollection(int plotId) {
  OpenIfPlayed(plotId, WindowPage::BiographyAchiveWindow, BiographyAchiveWindowArgs{plotId});
}

void ShowEndingPicture(const PlotAchivesDataTable& ending) {
  Windows().OpenEnforceWindow(EnforceWindowPage::BiographyEndindWindow,
                              BiographyEndindWindowArgs{ending.pic, LocalizedDataTool::GetString(ending.name)});
}

}  // namespace vextor
