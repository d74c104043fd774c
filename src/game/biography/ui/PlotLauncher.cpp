#include "game/biography/ui/PlotLauncher.h"

#include "framework/windows/UIManager.h"
#include "game/biography/BiographyArgs.h"
#include "game/biography/PlotRules.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {
namespace {

std::string GetDiffDes(int difficulty) {
  constexpr int hardest = 3;
  if (difficulty < 1 || difficulty > hardest) return {};
  return LocalizedDataTool::GetString(Format("PLOT_DIFFICULT_LEVEL{0}", difficulty));
}

}  // namespace

PlotLauncher::PlotLauncher(SmartResWindow& page, std::function<PlotChoice()> choice)
    : page_(page), choice_(std::move(choice)) {
  page.Listen(MessageDefine::OnPlotInstanceStartRet,
              [this](const PlotInstanceStartArgs& started) { OnPlotInstanceStartRet(started); });
  page.Listen(MessageDefine::OnPlotInstanceRestartStoryRet,
              [this](const GameMessage_GCPlotInstanceRestartStoryRET& old) {
                SendPlotInstanceStart(old.plotid, newRuns_[old.plotid]);
              });
}

void PlotLauncher::Launch(const PlotMainDataTable& plot) {
  awaiting_.Stop();
  if (!Mirror<ServerBiographyList>().isLoaded) {
    SendPlotInstanceInfo();
    awaiting_.Restart(life_, LaunchOnceLoaded(plot));
    return;
  }
  const BiographyPtr story = ProgressOf(plot.id);
  if (story && story->HaveProgress()) return AskToContinue(plot, story->difficult());
  if (story && story->storyId() != 0) return Resume(plot.id);
  Start(plot);
}

/// A run in progress would be lost to a new one.
Routine PlotLauncher::LaunchOnceLoaded(const PlotMainDataTable& plot) {
  co_await Until([this] { return Mirror<ServerBiographyList>().isLoaded || !page_.IsShowing(); });
  if (page_.IsShowing()) Launch(plot);
}

void PlotLauncher::AskToContinue(const PlotMainDataTable& plot, int difficulty) {
  PlotWarningWindowArg question{
      .tip = plot.type == PLOTINSTANCE_ACTIVITY
                 ? LocalizedDataTool::GetStringWithFormat("PLOT_CONTINUE_ACTIVITY", GetDiffDes(difficulty))
                 : LocalizedDataTool::GetString("PLOT_CONTINUE"),
      .confirmCall = life_.Guard([this, id = plot.id] { Resume(id); }),
      .cancelCall = life_.Guard([this, id = plot.id, chosen = choice_().difficulty] {
        newRuns_[id] = chosen;
        SendPlotInstanceRestartStory(id);
      })};
  Windows().OpenEnforceWindow(EnforceWindowPage::PlotWarningWindow, std::move(question));
}

void PlotLauncher::Start(const PlotMainDataTable& plot) const {
  const int difficulty = choice_().difficulty;
  const Action start = [id = plot.id, difficulty] { SendPlotInstanceStart(id, difficulty); };
  const int* advised = plot.type == PLOTINSTANCE_ACTIVITY ? RowAt(plot.adviselevel, difficulty - 1) : nullptr;
  if (!advised || Mirror<ServerPlayerData>().level() >= *advised) return start();
  Windows().ShowWarning(LocalizedDataTool::GetStringWithFormat("PLOT_DIFFICULT_UNFIT", *advised), start);
}

void PlotLauncher::Resume(int plotId) const {
  const BiographyPtr story = ProgressOf(plotId);
  if (!story) return;
  Mirror<ServerBiographyList>().SetCur(plotId);
  Play(story->storyId(), story->difficult());
}

/// The mirror's new run stands at the plot's first step.
void PlotLauncher::OnPlotInstanceStartRet(const PlotInstanceStartArgs& started) const {
  if (const BiographyPtr story = ProgressOf(started.plotid)) Play(story->storyId(), started.difficulty);
}

void PlotLauncher::Play(int storyId, int difficulty) const {
  Windows().GoToPage(WindowPage::BiographyDialogWindow, BiographyDialogWindowArgs{storyId, difficulty, choice_().skip});
}

}  // namespace vextor
