/*
 * Plays a biography step by step, with the server deciding which step comes next. `step_` is where
 * the window believes the run stands, `shown_` is the step on screen, and `lastSendOption_` is the
 * request still without an answer. A finished step goes out through SendStep; the answer leads to
 * FollowServer, which moves `step_` and runs the transitions around ShowStory. Interrupt must come
 * before any such change, since it stops the routines, the player and the cards of the step being
 * left.
 */
#include "game/biography/ui/BiographyDialogWindow.h"

#include "engine/time/Loop.h"
#include "engine/ui/Transitions.h"
#include "framework/audio/AudioManager.h"
#include "framework/network/Answered.h"
#include "framework/windows/UIManager.h"
#include "game/biography/PlotConditions.h"
#include "game/instance/InstanceArgs.h"
#include "game/instance/InstanceTables.h"
#include "game/player/ServerDataManager.h"
#include "game/story/StoryEvents.h"
#include "game/story/StoryTables.h"
#include "game/team/LevelTeamArgs.h"

namespace vextor {
namespace {

constexpr double shortPause = 0.5, longPause = 1.5;  // between two presses
constexpr int optionButtons = 4;

const PlotPointConectDataTable* LinkOf(const PlotStoryInfoDataTable& step) {
  return Table<PlotDataSet>().GetPlotPointConectDataTable(step.id);
}

const PlotStoryInfoDataTable* StepAt(int storyId) {
  const auto* step = Table<PlotDataSet>().GetPlotStoryInfoDataTable(storyId);
  if (!step) LogSystem::Error("无效的剧情id{0}", storyId);
  return step;
}

/// 0 once the run has ended.
int ServersStoryId() {
  const BiographyPtr story = Mirror<ServerBiographyList>().GetCurPlotStory();
  return story ? story->storyId() : 0;
}

// The step's point names the plot; without a step, or without a row for its point, the biography
// being played is used.
const PlotMainDataTable* PlotOf(const PlotStoryInfoDataTable* step) {
  const auto& table = Table<PlotDataSet>();
  const auto* point = step ? table.GetPlotPointDisplayDataTable(step->pointid) : nullptr;
  return table.GetPlotMainDataTable(point ? point->plotid : Mirror<ServerBiographyList>().curBiographyId);
}

}  // namespace

void BiographyDialogWindow::OnInit() {
  AddPackage("UIRes/StoryDialogWindow");
  AddPackage("UIRes/HeroIcon");
  Content("PlotWindow", "StoryDialogWindow");
  isProtectWindow = true;
  player_.emplace(ui, DialogManner::Biography()).BindAutoPlay(ui["autoPlay"]);
  player_->heard = [this] { return Windows().GetCurTopWindow() == this; };
  cards_.emplace(ui);
  cards_->accepts = [this] { return Accepts(shortPause); };

  ui["skipButton"].Click([this] { OnSkip(); });
  ui["back"].Click([this] {
    if (Accepts(shortPause)) OnStoryEnd();
  });
  ui["btnDetails"].Click([this] {
    if (plot_ && Accepts(longPause))
      Windows().GoToPage(WindowPage::BiographyMapWindow, BiographyMapWindowArgs{plot_->id});
  });
  ui["endWindow/bgBlack"].Click([this] {
    if (ui["endWindow/continue"].Shown()) OnStoryEnd();
  });
  // The init capture gives each button its own number, from 0 to 3; OnClickOption adds 1 before
  // sending.
  for (int index = 0; const Node& button : ui["chooseWindow"].Family("cmptChoose{0}", optionButtons))
    button.Click([this, option = index++] { OnClickOption(option); });

  Listen(MessageDefine::OnPlotInstanceStoryRet, [this] {
    const int answered = Answered<GameMessage_CGPlotInstanceStory>().plotid;  // it may come late, for another biography
    if (plot_ && plot_->id == answered) OnPlotInstanceStoryRet();
  });
  Listen(OnStepRefused, [this] {
    // A late refusal of another step must not clear the request pending for this one.
    if (step_ && Answered<GameMessage_CGPlotInstanceStory>().storyid != step_->id) return;
    lastSendOption_.reset();
    OnStepStays();
  });
  Listen(MessageDefine::OnPlotInfoRet, &BiographyDialogWindow::OnServersWord);
  Listen(MessageDefine::EnableDanmu, [this] {
    if (const StoryData* line = Is(PlotStep::Dialog) ? player_->Line() : nullptr)
      InvokeEvent(OnStoryMoment, StoryMoment{DanmuType::Dialog, step_->id, line->id});
  });
}

void BiographyDialogWindow::OnHide() {
  // Stops what is running before the texture folders it may draw from are unloaded.
  Interrupt();
  player_->Release();
  for (const auto folder : {UITextureManager::StoryPath, UITextureManager::HeroPath, UITextureManager::Plot})
    Windows().textureManager.UnloadPath(folder);
  InvokeEvent(OnStoryMomentOver);
}

void BiographyDialogWindow::InitData(const EventArgs& args) {
  const auto* given = args.As<BiographyDialogWindowArgs>();
  run_ = given ? *given : BiographyDialogWindowArgs{};
  step_ = given ? StepAt(run_.storyId) : nullptr;
  plot_ = PlotOf(step_);
  BehindCurtain();
  ui["skipButton"].Hide();
  if (!step_) {
    underWay_.After(0, [this] { OnStoryEnd(); });  // once this is the current page
    return;
  }

  Windows().OpenEnforceWindow(
      EnforceWindowPage::BiographyStartWindow,
      BiographyStartWindowArgs{LocalizedDataTool::GetDescriptById(ValueOf(plot_, &PlotMainDataTable::name)),
                               underWay_.Guard([this] { OnOpeningEnd(); })});
}

void BiographyDialogWindow::Refresh() {
  // Showing a battle step again would send the player straight back to the team page, so coming
  // back to one leaves the story.
  if (!step_ || Is(PlotStep::Battle)) return OnStoryEnd();
  lastSendOption_.reset();
  ShowAtOnce();
}

void BiographyDialogWindow::RecoverBackup(FightEndParam) {
  BehindCurtain();
  // After a fight the run may have moved on. If it still stands at the battle, FollowServer takes
  // that step up again.
  if (Is(PlotStep::Battle)) return FollowServer();
  Refresh();
}

bool BiographyDialogWindow::OnReconnectFinish() {
  // Without a pending request nothing can have been lost, so the progress is not asked for.
  if (lastSendOption_) SendPlotInstanceInfo();
  return true;
}

/// The answer to a step was lost with the connection: the server may have taken it.
void BiographyDialogWindow::OnServersWord() {
  if (!step_ || !lastSendOption_) return;
  // If step 12 is pending and the run still stands at 12, the option did not arrive and is sent
  // again. If it stands at 13, the option was taken and counts as answered.
  if (ServersStoryId() == step_->id) return SendStep(*lastSendOption_);
  OnPlotInstanceStoryRet();
}

// Covers the page and forgets what was shown. With `shown_` null a refusal closes the story, and
// with `firstIn_` set the next step skips the exit transition of one that was not on screen.
void BiographyDialogWindow::BehindCurtain() {
  Interrupt();
  player_->Clear();
  ui.Page("storyType", static_cast<int>(PlotStep::None))["black"].Alpha(1);
  shown_ = nullptr;
  firstIn_ = true;
  lastSendOption_.reset();
}

void BiographyDialogWindow::OnOpeningEnd() {
  if (PassesOver()) return RequestNextStory();
  ShowAtOnce();
  // Has to start after ShowAtOnce, whose Interrupt would otherwise end it.
  underWay_.Run(Transition("blackEnd"));
}

void BiographyDialogWindow::RequestNextStory() { SendStep(LinkOf(*step_) ? PLOTINSTANCEOPTION_ONE : 0); }

void BiographyDialogWindow::SendStep(int option) {
  // Kept until an answer comes, so that OnServersWord can send the same option again after a
  // reconnect.
  lastSendOption_ = option;
  SendPlotInstanceStory(option);
}

void BiographyDialogWindow::OnPlotInstanceStoryRet() {
  // Cleared first, because FollowServer may at once send the request for the next step and that
  // one must stay pending.
  lastSendOption_.reset();
  if (!step_) return;
  if (ServersStoryId() != step_->id) return FollowServer();
  LogSystem::Error("没有继续到下一个剧情结点: {0}", step_->id);
  OnStepStays();
}

void BiographyDialogWindow::FollowServer() {
  const int storyId = ServersStoryId();
  if (storyId == 0) return OnRunEnd();
  const PlotStoryInfoDataTable* next = StepAt(storyId);
  if (!next) return OnStoryEnd();

  Interrupt();
  const PlotStoryInfoDataTable* left = std::exchange(step_, next);
  // Judges the new step, as `step_` has already changed. A step passed over leaves `shown_`
  // behind, so if the server then refuses, OnStepStays sees the difference and shows it.
  if (PassesOver()) return RequestNextStory();
  underWay_.Run(NextStory(left));
}

/// The server has refused to go on, or has answered with the same step. From here only a tap asks again.
void BiographyDialogWindow::OnStepStays() {
  if (!shown_) return OnStoryEnd();
  if (shown_ != step_ || skipped_) return ShowAtOnce();  // the player has not seen it, or only a part
  // Choices need no new offer: their buttons still work while `shown_` equals `step_`.
  if (!Is(PlotStep::Dialog) && !Is(PlotStep::Tip) && !Is(PlotStep::Transfer)) return;
  offer_.Restart(underWay_, OfferAgain());
}

Routine BiographyDialogWindow::OfferAgain() {
  if (Is(PlotStep::Dialog)) {
    co_await cards_->Tapped();  // on its last line
  } else {
    co_await cards_->Tip();  // a change of place passes by itself only once
  }
  RequestNextStory();
}

/// An ending stays until the player closes it.
void BiographyDialogWindow::OnRunEnd() {
  // ShowEnding reports its own step at once, so the run is normally over on the server while the
  // player is still reading.
  if (shown_ != step_ || !Is(PlotStep::Ending)) OnStoryEnd();
}

Routine BiographyDialogWindow::NextStory(const PlotStoryInfoDataTable* left) {
  // Holds the player and blocks OnSkip until InScreenEnd releases both.
  player_->paused = true;
  if (!std::exchange(firstIn_, false)) co_await Transition(left->outscreen);
  ShowStory();
  // With no entrance transition nothing else would lift the black cover.
  if (!HasTransition(ui, step_->inscreen)) ui["black"].Alpha(0);
  co_await Transition(step_->inscreen);
  co_await InScreenEnd();
}

/// A name that the layout lacks means none.
Routine BiographyDialogWindow::Transition(std::string name) {
  if (!HasTransition(ui, name)) co_return;
  // Remembered so that Interrupt can stop it by name.
  transition_ = name;
  co_await Played(ui, name);
}

Routine BiographyDialogWindow::InScreenEnd() {
  player_->paused = false;
  if (Is(PlotStep::Tip)) co_await cards_->Tip();
  if (Is(PlotStep::Transfer)) {
    co_await cards_->Place();
    // Waits until this window is on top again, so the story does not move on behind another one.
    co_await Until(player_->heard);
  }
  // A dialog makes this request from its Play callback, and choices make it from a click.
  if (Is(PlotStep::Tip) || Is(PlotStep::Transfer)) RequestNextStory();
}

void BiographyDialogWindow::ShowAtOnce() {
  Interrupt();
  ui["black"].Alpha(0);
  ShowStory();
  underWay_.Run(InScreenEnd());
}

void BiographyDialogWindow::Interrupt() {
  underWay_.End();
  // A transition cut short can leave the cover half drawn, so it is made clear again.
  if (!transition_.empty() && ui.Playing(transition_)) ui.Stop(transition_)["black"].Alpha(0);
  player_->Stop();
  player_->paused = false;
  cards_->Withdraw();
}

// Leaves by the first way that applies: the page to go back to, the hero's biography list, the
// activity that owns the plot, and last the main city.
void BiographyDialogWindow::OnStoryEnd() {
  Interrupt();
  UIManager& windows = Windows();
  if (windows.CheckBackWindowPage()) {
    windows.OpenBackWindowPage();
    return;
  }
  if (plot_ && plot_->type == PLOTINSTANCE_STORY) {
    windows.OpenWindow(WindowPage::BiographyListWindow, BiographyListWindowArgs{plot_->heroid});
    return;
  }
  const auto* instance = plot_ ? Table<ActivityInstanceDataSet>().GetActivityInstanceDataByPlotId(plot_->id) : nullptr;
  if (!instance) return windows.BackMainCity();
  windows.OpenWindow(WindowPage::ActivityInstanceWindow, ActivityInstanceWindowArgs{instance->id});
}

void BiographyDialogWindow::ShowStory() {
  using enum PlotStep;
  // Set before anything is drawn, because clicks and refusals compare it with `step_`.
  shown_ = step_;
  skipped_ = false;
  player_->Clear();
  // A type outside the known range leaves the layout's page as it was and falls to the default
  // case below.
  if (step_->storytype >= 0 && step_->storytype <= static_cast<int>(Ending)) ui.Page("storyType", step_->storytype);
  // An empty name lets the music already playing go on.
  if (!step_->backgroundmusic.empty()) AudioManager::Instance().PlayMusic(step_->backgroundmusic, step_->volume);
  if (Is(Dialog) || Is(Tip) || Is(Transfer) || Is(Options))
    ui["dialogBackGround"].Icon(
        Windows().textureManager.GetTexture(UITextureManager::StoryPath, step_->backgroundpicture));

  switch (PlotStep{step_->storytype}) {
    case Dialog:
      // Offered just at points that an earlier finished run went through.
      ui["skipButton"].Show(PointIsFinished());
      return player_->Play(Table<StoryDataSet>().GetStoryData(step_->storygroup), [this] { RequestNextStory(); });
    case Battle: return ShowTeamSelection();
    case Tip:
    case Transfer: return cards_->Fill(step_->rolepicture, LocalizedDataTool::GetDescriptById(step_->leveldes));
    case Options: return ShowOptions();
    case Ending: return ShowEnding();
    default: return;
  }
}

/// In the next frame, for this page may still be on its way to becoming the current one.
void BiographyDialogWindow::ShowTeamSelection() {
  // Difficulties count from 1 and the list from 0, so difficulty 2 reads the second level.
  const int* level = RowAt(step_->levelid, int64_t{run_.difficult} - 1);
  if (!level) return LogSystem::Error("剧情{0}没有配置难度{1}的levelid", step_->id, run_.difficult);
  underWay_.After(0, [fight = LevelTeamArgs{.sceneId = *level, .sceneType = SCENE_TYPE_PLOT, .storyLevel = true}] {
    Windows().GoToPage(WindowPage::NormalPVETeamWindow, fight);
  });
}

void BiographyDialogWindow::ShowOptions() {
  ui["skipButton"].Hide();
  // The first line of the story group stays on screen behind the choices; it is held, not played.
  if (const auto lines = Table<StoryDataSet>().GetStoryData(step_->storygroup); !lines.empty())
    player_->Hold(*lines.front());

  const PlotPointConectDataTable* link = LinkOf(*step_);
  const int count = link ? std::ssize(link->optionList) : 0;
  // Page 0 has one button, so three options select page 2. The max keeps a step without options on
  // page 0.
  const Node panel = ui["chooseWindow"].Page("important", step_->important ? 1 : 0).Page("num", std::max(count - 1, 0));
  panel["text"].Text(LocalizedDataTool::GetDescriptById(step_->questiontext));
  for (int index = 0; index < count; ++index) {
    const PlotPointOptionData& option = link->optionList[index];
    // A locked choice can still be clicked; it shows its condition, and OnClickOption answers with
    // a warning.
    const bool open = CheckCondition(*link, index);
    const Node button = panel[Format("cmptChoose{0}", index + 1)];
    button.Text(LocalizedDataTool::GetDescriptById(option.text)).Page("lock", open ? 0 : 1);
    button["condition"].Text(open ? "" : LocalizedDataTool::GetDescriptById(option.conditiontext));
  }
}

void BiographyDialogWindow::ShowEnding() {
  constexpr float textWaits = 1, textFadesIn = 1.6f;
  const Node panel = ui["endWindow"].Stop("continue");
  const std::string title = LocalizedDataTool::GetDescriptById(step_->endtitle);
  const auto* picture = Table<PlotDataSet>().GetAchivesData(step_->pointid);
  panel["continue"].Hide();
  panel["loader"].Icon(picture ? Windows().textureManager.GetTexture(UITextureManager::Plot, picture->pic) : nullptr);
  panel["EndName"].Text(title);
  // The row naming the ending appears when it is reached for the first time; history still lacks
  // the point then.
  panel["achievementList"].Rows(PointIsFinished() ? 0 : 1, [&](int, Node row) { row["name"].Text(title); });
  const Node text = panel["text"].Text(LocalizedDataTool::GetDescriptById(step_->enddes)).Alpha(0);
  // The prompt appears once the wait and the fade are over, 1 + 1.6 = 2.6 in all. Until then a
  // click on the background does nothing, since its handler checks that the prompt is shown.
  text.Fade(1, textFadesIn).Delay(textWaits).While(whileShown.Token()).Then([panel] {
    panel.Play("continue")["continue"].Show();
  });
  SendStep(0);
}

void BiographyDialogWindow::OnSkip() {
  if (!shown_ || player_->paused || !Accepts(shortPause)) return;
  Interrupt();
  // Tells OnStepStays that the step was cut short, so after a refusal it is shown again from its
  // start.
  skipped_ = true;
  RequestNextStory();
}

void BiographyDialogWindow::OnClickOption(int index) {
  // While the next step is on its way the old buttons are still there, and a click on them must
  // not answer for a step not yet shown.
  const PlotPointConectDataTable* link = Is(PlotStep::Options) && shown_ == step_ ? LinkOf(*step_) : nullptr;
  if (!link || !Accepts(longPause)) return;
  if (!CheckCondition(*link, index)) return Windows().ShowPopWarningByIndex("PLOT_VECTOR_CONDITION");
  SendStep(index + 1);
}

// All buttons share one clock, and a refused press does not restart it: after a press at 10.0 with
// a pause of 0.5, one at 10.3 is refused and one at 10.6 accepted. An accepted call records the
// press, so callers test their other conditions first.
bool BiographyDialogWindow::Accepts(double seconds) {
  const double now = Time::Now(TimeBase::Real);
  if (lastClickBtn_ && now - *lastClickBtn_ < seconds) return false;
  lastClickBtn_ = now;
  return true;
}

bool BiographyDialogWindow::PointIsFinished() const {
  const BiographyPtr story = plot_ ? ProgressOf(plot_->id) : nullptr;
  return story && story->FinishHistory(step_->pointid);
}

// Reads `step_` without a null check, so callers must have a step. Skipping also needs the
// caller's `skipFinishedPlot` and a biography being played.
bool BiographyDialogWindow::PassesOver() const {
  const BiographyPtr story = Mirror<ServerBiographyList>().GetCurPlotStory();
  return run_.skipFinishedPlot && story && MayBeSkipped(*step_, *story);
}

}  // namespace vextor
