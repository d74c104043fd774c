#include "game/instance/activity/ComicPopups.h"

#include "engine/ui/Scrolling.h"
#include "framework/windows/UIManager.h"
#include "game/common/NetLoadManager.h"
#include "game/instance/ActivityInstanceData.h"
#include "game/player/ServerDataManager.h"
#include "game/story/LevelTables.h"
#include "game/story/ServerSceneData.h"

namespace vextor {

std::string ComicLockText(const LevelInfoData& level) {
  return LocalizedDataTool::GetStringWithFormat("ACTIVITYINSTANCE_COMIC_LOCK",
                                                LocalizedDataTool::GetString(level.Name));
}

void ActivityInstancePlotWindow::OnInit() {
  Content("ActivityInstanceWindow", "CmptPlot");
  ui["btnClose"].Click([this] { Close(); });
  ui["Arrow1"].Click([this] { ScrollIndex(visibleIndex_ - 1, Scrolling::Smoothly); });
  ui["Arrow2"].Click([this] { ScrollIndex(visibleIndex_ + 1, Scrolling::Smoothly); });
}

void ActivityInstancePlotWindow::Refresh() {
  const ActivityInstanceData instance{Table<ActivityInstanceDataSet>().GetActivityInstanceData(args.instanceId)};
  const auto levels = instance.Levels();
  const Node list = ui["ListDeclaration"].Clear();
  LetFingersScroll(list, false);  // the arrows know which page is in view
  if (!levels.empty() && instance.tableData->comic.size() < levels.size()) {
    LogSystem::Error("ActivityInstance Not enought comic: {0}", args.instanceId);
  } else if (!levels.empty() && instance.tableData->comicunlock.size() < levels.size()) {
    LogSystem::Error("ActivityInstance Not enought comicunlock: {0}", args.instanceId);
  } else {
    for (int page = 0; const auto* level : levels) DrawPage(list.Add(), *level, instance.tableData->comic[page++]);
  }
  ScrollIndex(0, Scrolling::AtOnce);
}

void ActivityInstancePlotWindow::DrawPage(const Node& page, const LevelInfoData& level, const std::string& url) {
  const bool locked = Mirror<ServerSceneData>().LevelChallengeIsLock(level.id) != ChallengeState::Passed;
  const std::string lockText = ComicLockText(level);
  const Node picture = page["icon"].Icon("");
  page.Page("state", locked ? "lock" : "normal")["lockText"].Text(lockText);
  if (locked) {
    page.Click([lockText] { Windows().ShowPopWarning(lockText); });
    return;
  }
  NetLoadManager::Instance().LoadTexture(url, whileOpen.Guard([picture](auto loaded) { picture.Icon(loaded); }));
}

void ActivityInstancePlotWindow::ScrollIndex(int index, Scrolling how) {
  const Node list = ui["ListDeclaration"].ScrollTo(index, how);
  visibleIndex_ = index;
  ui["Arrow1"].Show(index > 0);
  ui["Arrow2"].Show(index + 1 < list.Count());
}

void ActivityInstanceTipWindow::OnInit() {
  Content("ActivityInstanceWindow", "PlotWindow");
  ui["bgBlack"].Click([this] { Close(); });
}

void ActivityInstanceTipWindow::Refresh() {
  WhenClosed(args.cb);
  ui["plotText"].Text(args.tip);
}

}  // namespace vextor
