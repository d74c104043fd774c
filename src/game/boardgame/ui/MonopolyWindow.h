// The page of the dice board. Scripts open it with a MonopolyDataArgs; it leads back to the activity page.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/boardgame/BoardGameEvents.h"
#include "game/boardgame/ui/BoardView.h"
#include "game/boardgame/ui/DiceTray.h"

namespace vextor {

class MonopolyWindow : public PageWindow {
 public:
  void InitData(const EventArgs& args) override;
  void Refresh() override { ShowMirror(); }

  /// A box that may be opened is offered first.
  void OnClickBackButton();

 private:
  enum class DiceState {
    None,  // there is no board: the player can only leave
    Ready,
    Choosing,     // the jade die's faces are open
    Throwing,     // the wooden die is in the air
    DiceWaiting,  // for the server
    DiceShow,     // its answer is being played
  };

  void OnInit() override;
  void OnHide() override;

  void ResetAllEffect();
  void ShowBoard(const MonopolyDataArgs& data);
  void ShowMirror();
  Routine ShowRenewedBoard();
  void OnShowGuide() const;

  bool MayThrow(DiceId die);
  void OnDropDiceNormal();
  void OnDropDiceSenior();
  void OnSelectSenior(int face);
  void OnMask();
  Routine ThrowWoodenDie();
  void RequireDice(DiceId die, int points);
  void OnGetMonopolyDice(const EventArgs& answer);
  Routine PlayRoll(MonopolyStepArgs roll);

  void OnClickBox();
  void OnGetMonopolyBox(const EventArgs& answer);

  void OnActivityClosed(std::string_view textKey);
  Routine LeaveAfterDialog();
  void ForceQuit();

  BoardView board_;
  DiceTray dice_;
  DiceState state_ = DiceState::None;
  DiceId thrown_ = WoodDiceId;
  int activityId_ = 0, boxId_ = 0;
  std::string jumpUrl_;    // to where dice are had
  bool boxAsked_ = false;  // if it is still shut after that, it no longer holds the player back
  RoutineHandle turn_;
};

}  // namespace vextor
