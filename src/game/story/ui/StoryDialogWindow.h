// Plays a chapter's story step by step: movies, dialogs, tips, changes of place, and the way into its battles.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryEvents.h"
#include "game/story/ui/DialogCards.h"
#include "game/story/ui/DialogPlayer.h"

namespace vextor {

class StoryDialogWindow : public PageWindow {
 public:
  /// To the team page of the step's level, whose way back leads here, unlike that of the story's own battles.
  void OnBattleStart() const;
  void OnSkip();

 private:
  /// A step's `storyType`, and the page of the controller of that name.
  enum class Kind { Movie, Picture, Level, Tip, Location };

  void OnInit() override;
  void OnHide() override;
  void InitData(const EventArgs& args) override;
  void Refresh() override;
  void RecoverBackup(FightEndParam param) override;
  bool OnReconnectFinish() override;

  void NextStory();
  Routine Enter(bool atOnce);
  Routine ChangeTo(const LevelStoryData* next);
  Routine CloseChapter();
  Routine InScreenEnd();
  void ShowStory();
  void PlayMovie();
  void BeginBattle();
  void ShowTeamSelection();
  void OnStoryEnd();
  void AfterGuide(Action goOn);
  void Interrupt();
  void PauseMovie(bool paused) const;
  Routine PauseWhileCovered();

  /// Nothing lies over the page that wants an answer. What is told by itself waits for that.
  bool IsHeard() const;
  bool Is(Kind kind) const { return step_ && step_->storyType == static_cast<int>(kind); }
  bool EntersByItself() const;
  bool IsWon() const;
  bool WasLeftOnResult() const;
  std::optional<StoryMoment> Moment() const;

  const LevelStoryData* step_ = nullptr;
  bool isOver_ = false;                 // the step, also while a lesson at its end holds back the next
  std::optional<DialogPlayer> player_;  // paused while one step gives way to the next
  std::optional<DialogCards> cards_;
  bool showsMovie_ = false;
  Lifetime underWay_;  // the transitions, the movie and the way to the team page
};

}  // namespace vextor
