/*
 * Leads the player through the steps of a story: movies, dialogs, tips, places and battles.
 * InitData finds step_ and runs Enter; ShowStory sets the page for the step's kind and starts its
 * content, InScreenEnd frees the player once the scene is in, and NextStory passes to ChangeTo,
 * CloseChapter or OnStoryEnd. The routines hang on underWay_, and Interrupt ends them before
 * another course is taken. While scenes change, player_->paused is true, so taps, the clock and
 * the skip button lead nowhere. The result of a battle comes back through RecoverBackup.
 */
#include "game/story/ui/StoryDialogWindow.h"

#include "engine/ui/Transitions.h"
#include "framework/LocalizationPath.h"
#include "framework/audio/AudioManager.h"
#include "framework/movies/MovieVideoTool.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/battle/BattleManager.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/room/RoomWay.h"
#include "game/story/ServerSceneData.h"
#include "game/story/StoryRequests.h"
#include "game/story/StoryWindowArgs.h"
#include "game/team/LevelTeamArgs.h"
#include "game/team/ServerTeamData.h"
#include "game/team/TeamMessages.h"
#include "game/tutorial/GuideManager.h"

namespace vextor {
namespace {

constexpr int introductoryBattle = -1;  // in place of a level

int InMilliseconds(double seconds) { return static_cast<int>(seconds * 1000); }

}  // namespace

void StoryDialogWindow::OnInit() {
  AddPackage("UIRes/HeroIcon");
  Content("StoryDialogWindow");
  isProtectWindow = true;
  player_.emplace(ui).BindAutoPlay(ui["autoPlay"]);
  cards_.emplace(ui);
  player_->heard = [this] { return IsHeard(); };
  player_->lineShown = [this](const StoryData& line, float voiceSeconds) {
    InvokeEvent(OnStoryMoment, StoryMoment{DanmuType::Dialog, step_->id, line.id, InMilliseconds(voiceSeconds)});
  };

  ui["back"].Click([this] { OnStoryEnd(); });
  ui["mainMenu"].Click([] { Windows().BackMainCity(); });
  ui["skipButton"].Click([this] { OnSkip(); });
  ui["danmuButton"].Click([this] {
    if (const auto moment = Moment()) InvokeEvent(OnWriteDanmu, *moment);
  });
  Listen(MessageDefine::EnableDanmu, [this] {
    if (const auto moment = Moment()) InvokeEvent(OnStoryMoment, *moment);
  });
  Listen(MessageDefine::PauseVideo, [this] { PauseMovie(true); });
  Listen(MessageDefine::PlayVideo, [this] { PauseMovie(false); });
}

void StoryDialogWindow::OnHide() {
  Interrupt();
  player_->Release();
  Windows().textureManager.UnloadPath(UITextureManager::StoryPath);
  InvokeEvent(OnStoryMomentOver);
}

void StoryDialogWindow::InitData(const EventArgs& given) {
  const auto args = given.As<StoryDialogWindowArgs>() ? *given.As<StoryDialogWindowArgs>() : StoryDialogWindowArgs{};
  const auto& table = Table<LevelDataSet>();
  // An unknown id falls back to the first story; if there is none either, step_ stays null and
  // nothing is entered.
  step_ = table.GetStoryData(args.storyId) ? table.GetStoryData(args.storyId) : table.GetFirstStory();
  isOver_ = false;

  Interrupt();
  // Interrupt leaves the last line standing, so the stage is cleared as well.
  player_->Clear();
  ui.Page("storyType", static_cast<int>(Kind::Level));  // on which nothing shows
  ui["dialogBackGround"].Icon("");
  ui["skipButton"].Hide();
  ui["back"].Hide();
  if (step_) underWay_.Run(Enter(args.firstIn));
}

/// Something has led away, a lesson for one.
void StoryDialogWindow::Refresh() {
  // isOver_ marks a step that was finished before a guide led away, so it isn't played again.
  if (isOver_) return NextStory();
  if (step_) underWay_.Run(Enter(/*atOnce=*/true));
}

void StoryDialogWindow::RecoverBackup(FightEndParam param) {
  using enum FightEndParam;
  if (!step_) return;
  if (!Is(Kind::Level)) return Refresh();  // a friend's duel came between
  if (step_->autoEnter && step_->levelId == introductoryBattle) return NextStory();
  // The order of these tests matters. In a battle entered by itself a recorded win leads on even
  // for AGAIN, while in one with a chosen team AGAIN opens the team page even after a win. In the
  // latter, WIN without a recorded win does nothing.
  if (EntersByItself() && IsWon()) return NextStory();
  if (EntersByItself() && param == AGAIN) return ShowStory();
  if (EntersByItself()) return OnStoryEnd();
  if ((param == WIN || param == NEXT) && IsWon()) return NextStory();
  if (param == AGAIN) return ShowTeamSelection();
  if (param == LOSE || param == EXIT) OnStoryEnd();
}

bool StoryDialogWindow::OnReconnectFinish() {
  // Testing autoEnter is enough here, for BeginBattle itself decides between entering and choosing
  // a team.
  if (Is(Kind::Level) && step_->autoEnter && !IsWon()) ShowStory();
  return true;
}

void StoryDialogWindow::NextStory() {
  if (!step_) return;
  Interrupt();
  isOver_ = true;
  if (GuideManager::Instance().CheckGuide(GuideConditionEnum::END_STORY, step_->id)) {
    InvokeEvent(OnStoryMomentOver);
    // After the guide this method starts over and asks CheckGuide once more.
    return AfterGuide([this] { NextStory(); });
  }
  const LevelStoryData* next = Table<LevelDataSet>().GetNextStoryData(step_->id);
  if (!next) return OnStoryEnd();
  // Interrupt has just cleared the flag, so it can't be set any earlier.
  player_->paused = true;
  underWay_.Run(next->storyType == LevelStoryData::epilogueType ? CloseChapter() : ChangeTo(next));
}

Routine StoryDialogWindow::Enter(bool atOnce) {
  player_->paused = true;
  if (atOnce) ui.Skip("inScene");
  if (!atOnce) co_await Played(ui, "inScene");
  if (step_->storyType == LevelStoryData::epilogueType) {  // a chapter that was heard to its end is "continued"
    co_await NextFrame();
    co_return OnStoryEnd();
  }
  if (WasLeftOnResult()) co_return NextStory();
  ShowStory();
  co_await InScreenEnd();
}

Routine StoryDialogWindow::ChangeTo(const LevelStoryData* next) {
  const LevelStoryData* left = std::exchange(step_, next);
  // step_ and isOver_ change together before the first wait. If isOver_ stayed true, a Refresh
  // during the transition would pass over the new step.
  isOver_ = false;
  if (HasTransition(ui, left->outscreen)) co_await Played(ui, left->outscreen);
  ShowStory();
  if (HasTransition(ui, next->inscreen)) co_await Played(ui, next->inscreen);
  co_await InScreenEnd();
}

Routine StoryDialogWindow::CloseChapter() {
  // A checkpoint on this very step means the player has come no further; hearing an older chapter
  // again gives outScene.
  const char* ending = Mirror<ServerPlayerData>().checkpoint() == step_->id ? "endScene" : "outScene";
  co_await Played(ui, ending);
  ui.Rewind(ending);
  OnStoryEnd();
}

Routine StoryDialogWindow::InScreenEnd() {
  player_->paused = false;
  if (Is(Kind::Tip)) co_await cards_->Tip();
  if (Is(Kind::Location)) {
    co_await cards_->Place();
    // The card of a place passes by itself, so the next step waits until this window is on top.
    co_await Until(player_->heard);
  }
  if (Is(Kind::Tip) || Is(Kind::Location)) NextStory();
}

void StoryDialogWindow::ShowStory() {
  ServerPlayerData& player = Mirror<ServerPlayerData>();
  const auto reached = [&](const char* step) { return player.AchieveCheckpoint(ConstantDataTool::GetIntVal(step)); };
  player_->Clear();
  ui.Page("storyType", step_->storyType);
  ui["skipButton"].Show((Is(Kind::Movie) || Is(Kind::Picture)) && reached("guide_hide_story_skip"));
  ui["back"].Show(Is(Kind::Picture) && reached("guide_hide_story_back"));
  // A step without music keeps what is playing.
  if (!step_->backgroundMusic.empty()) AudioManager::Instance().PlayMusic(step_->backgroundMusic, step_->volume);
  if (!Is(Kind::Movie) && !Is(Kind::Picture)) InvokeEvent(OnStoryMomentOver);
  // A movie and a level leave the former background as it is.
  if (!Is(Kind::Movie) && !Is(Kind::Level))
    ui["dialogBackGround"].Icon(
        Windows().textureManager.GetTexture(UITextureManager::StoryPath, step_->backgroundPicture));
  cards_->Fill(step_->rolePicture, LocalizedDataTool::GetString(step_->leveldes));

  if (Is(Kind::Movie)) PlayMovie();
  if (Is(Kind::Picture)) player_->Play(Table<StoryDataSet>().GetStoryData(step_->id), [this] { NextStory(); });
  if (Is(Kind::Level)) BeginBattle();
  // The step is saved when it is reached, not when it is finished; WasLeftOnResult relies on this
  // to know a battle that was won but not passed.
  if (player.Known()) player.SaveCheckpoint(step_->id);
}

void StoryDialogWindow::PlayMovie() {
  InvokeEvent(OnStoryMoment, StoryMoment{DanmuType::Movie, step_->id});
  showsMovie_ = true;
  // showsMovie_ falls before NextStory, so that Interrupt finds no movie to stop and the last
  // picture can stay until the delayed release.
  const auto ended = underWay_.Guard([this] {
    showsMovie_ = false;  // its last picture stays a moment
    NextStory();
  });
  MovieVideoTool::Instance()
      .PlayVideo(LocalizationPath::GetLocalizationSubPath(step_->dynamicComics), ended, MovieRelease::Delayed)
      ->ShowIn(ui["animation"]);
  underWay_.Run(PauseWhileCovered());
}

void StoryDialogWindow::BeginBattle() {
  if (step_->autoEnter && step_->levelId == introductoryBattle) {
    underWay_.After(0, [] {
      if (Way().LeaveCity()) BattleManager::Instance().EnterIntroBattle();
    });
  } else if (EntersByItself()) {
    // The main team is set before the scene is entered; a player without one gets the first.
    if (Mirror<ServerTeamData>().curTeamTag == TEAM_TAG_NONE) Mirror<ServerTeamData>().SendSetMainTeamTag(TEAM_TAG_ONE);
    SendMsgEnterScene(step_->levelId);
  } else {
    ShowTeamSelection();
  }
}

/// In the next frame, for this page may still be on its way to becoming the current one.
void StoryDialogWindow::ShowTeamSelection() {
  underWay_.After(0, [level = step_->levelId] {
    Windows().GoToPage(WindowPage::NormalPVETeamWindow, LevelTeamArgs{.sceneId = level, .storyLevel = true});
  });
}

void StoryDialogWindow::OnBattleStart() const {
  if (step_) Windows().GoToPage(WindowPage::NormalPVETeamWindow, LevelTeamArgs{.sceneId = step_->levelId});
}

void StoryDialogWindow::OnSkip() {
  if (!player_->paused) NextStory();
}

void StoryDialogWindow::OnStoryEnd() {
  Interrupt();
  InvokeEvent(OnStoryMomentOver);
  // A window to go back to wins over the guide and the chapter list, so the guide isn't even
  // checked then.
  if (Windows().CheckBackWindowPage()) {
    Windows().OpenBackWindowPage();
    return;
  }
  if (GuideManager::Instance().CheckGuide(GuideConditionEnum::FIRST_OPEN_WINDOW, Mirror<ServerSceneData>().curLevelId))
    return AfterGuide([this] { OnStoryEnd(); });
  Windows().OpenWindow(WindowPage::StoryMainWindow, StroyMainWindowArgs{ValueOf(step_, &LevelStoryData::chapterId)});
}

/// A guide that only speaks leaves the player here. After one that has led away, Refresh goes on.
void StoryDialogWindow::AfterGuide(Action goOn) {
  if (!IsShowing()) return;
  underWay_.Run([this, goOn = std::move(goOn)]() -> Routine {
    co_await Until([this] { return !IsGuideState() && IsHeard(); });
    goOn();
  });
}

/// Nothing of the present step leads on any more.
void StoryDialogWindow::Interrupt() {
  underWay_.End();
  player_->Stop();
  player_->paused = false;
  if (std::exchange(showsMovie_, false)) MovieVideoTool::Instance().Stop();
  // Ending underWay_ may have broken off a tip in mid-wait, which leaves its invitation visible.
  cards_->Withdraw();
}

void StoryDialogWindow::PauseMovie(bool paused) const {
  // The messages may come at any time, also without a movie.
  if (!showsMovie_) return;
  if (paused) {
    MovieVideoTool::Instance().Pause();
  } else {
    MovieVideoTool::Instance().ContinuePlay();
  }
  InvokeEvent(OnMoviePlaying, BoolArg{!paused});
}

/// Each window that comes on top pauses it once, for the panel of the bullet comments lets it go on beneath what the
/// player has sent.
Routine StoryDialogWindow::PauseWhileCovered() {
  const SmartResWindow* top = this;
  for (;;) {
    co_await NextFrame();
    // Only a change of the top window acts. From this window to A pauses, from A to B pauses
    // again, and back to this one goes on; the frames between do nothing.
    const SmartResWindow* before = std::exchange(top, Windows().GetCurTopWindow());
    if (top != before) PauseMovie(top != this);
  }
}

bool StoryDialogWindow::IsHeard() const { return Windows().GetCurTopWindow() == this; }

/// Only the first time: who hears the story again chooses a team.
bool StoryDialogWindow::EntersByItself() const {
  const LevelStoryData* next = Table<LevelDataSet>().GetNextStoryData(step_->id);
  // With autoEnter set, a reached next step means the battle was passed before; the last step,
  // having no next, enters by itself every time.
  return step_->autoEnter && !(next && Mirror<ServerPlayerData>().AchieveCheckpoint(next->id));
}

bool StoryDialogWindow::IsWon() const { return Mirror<ServerSceneData>().LevelIsFinish(step_->levelId); }

/// The story has come to this battle and no further, for the player has won it and gone elsewhere.
bool StoryDialogWindow::WasLeftOnResult() const {
  return Is(Kind::Level) && IsWon() && Mirror<ServerPlayerData>().checkpoint() == step_->id;
}

std::optional<StoryMoment> StoryDialogWindow::Moment() const {
  // Progress is in seconds and becomes milliseconds, 12.5 giving 12500. Tips, places and battles
  // have neither movie nor line and give nothing.
  if (showsMovie_)
    return StoryMoment{DanmuType::Movie, step_->id, InMilliseconds(MovieVideoTool::Instance().progress())};
  if (const StoryData* line = player_->Line()) return StoryMoment{DanmuType::Dialog, step_->id, line->id};
  return {};
}

}  // namespace vextor
