// Plays a plot step by step. It never moves on by itself: it tells the server that a step is over, and shows the one
// that the reply names.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/biography/BiographyArgs.h"
#include "game/biography/PlotRules.h"
#include "game/story/ui/DialogCards.h"
#include "game/story/ui/DialogPlayer.h"

namespace vextor {

class BiographyDialogWindow : public PageWindow {
  void OnInit() override;
  void OnHide() override;
  void InitData(const EventArgs& args) override;
  void Refresh() override;
  void RecoverBackup(FightEndParam) override;
  bool OnReconnectFinish() override;

  // From step to step.
  void BehindCurtain();
  void OnOpeningEnd();
  void RequestNextStory();
  void SendStep(int option);
  void OnPlotInstanceStoryRet();
  void OnServersWord();
  void FollowServer();
  void OnStepStays();
  void OnRunEnd();
  Routine OfferAgain();
  Routine NextStory(const PlotStoryInfoDataTable* left);
  Routine Transition(std::string name);
  Routine InScreenEnd();
  void ShowAtOnce();
  void Interrupt();
  void OnStoryEnd();

  // One step.
  void ShowStory();
  void ShowTeamSelection();
  void ShowOptions();
  void ShowEnding();

  void OnSkip();
  void OnClickOption(int index);
  /// A press counts only so many seconds after the last that did.
  bool Accepts(double seconds);

  bool Is(PlotStep kind) const { return step_ && PlotStep{step_->storytype} == kind; }
  bool PointIsFinished() const;
  bool PassesOver() const;

  BiographyDialogWindowArgs run_;
  const PlotMainDataTable* plot_ = nullptr;
  const PlotStoryInfoDataTable* step_ = nullptr;   // at which the server stands
  const PlotStoryInfoDataTable* shown_ = nullptr;  // another while steps are passed over; null behind the curtain
  bool firstIn_ = true;                            // the step that is left has no transition out
  bool skipped_ = false;                           // the player has broken off what is shown
  std::optional<int> lastSendOption_;              // while its request is unanswered
  std::optional<double> lastClickBtn_;
  std::string transition_;
  std::optional<DialogPlayer> player_;  // paused while one step gives way to the next
  std::optional<DialogCards> cards_;
  RoutineHandle offer_;
  Lifetime underWay_;  // all that leads on from the present step
};

}  // namespace vextor
