#include "game/boardgame/ui/MonopolyWindow.h"

#include "engine/LogSystem.h"
#include "framework/audio/AudioManager.h"
#include "framework/windows/UIManager.h"
#include "game/account/AccountEvents.h"
#include "game/bag/DropTables.h"
#include "game/bag/ServerBagData.h"
#include "game/boardgame/ui/BoardWalk.h"
#include "game/common/Help.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"
#include "game/rewards/RewardPopups.h"
#include "game/story/StoryEnums.h"

namespace vextor {

void MonopolyWindow::OnInit() {
  constexpr int faces = 6;
  AddPackage("UIRes/DigitalFont");
  Content("MonopolyWindow");
  isNonResponseWindow = true;
  board_.Bind(ui);
  dice_.Bind(ui);

  ui["fanhui"].Click([this] { OnClickBackButton(); });
  ui["boxBtn/boxBtn"].Click([this] { OnClickBox(); });
  ui["diceNormal"].Click([this] { OnDropDiceNormal(); });
  ui["diceSenior"].Click([this] { OnDropDiceSenior(); });
  ui["touch"].Click([this] { OnMask(); });
  for (int face = 1; face <= faces; ++face)
    ui[Format("diceList/dice{0}", face)].Click([this, face] { OnSelectSenior(face); });

  ListenWhileOpen(MessageDefine::OnGetMonopolyDice, &MonopolyWindow::OnGetMonopolyDice);
  ListenWhileOpen(MessageDefine::OnGetMonopolyBox, &MonopolyWindow::OnGetMonopolyBox);
  Listen(OnItemsChanged, [this] { dice_.RefreshDice(); });
  Listen(MessageDefine::OnGetMonopolyData, [this] { whileOpen.Run(ShowRenewedBoard()); });
  ListenWhileOpen(OnReconnected, [this] {
    if (state_ == DiceState::DiceWaiting) ShowMirror();
  });
}

void MonopolyWindow::OnHide() { AudioManager::Instance().StopAllLoopSound(); }

void MonopolyWindow::InitData(const EventArgs& args) {
  const auto* given = args.As<MonopolyDataArgs>();
  const MonopolyDataArgs data = given ? *given : Mirror<ServerMonopolyData>().GetUIData();
  activityId_ = data.activityId;
  jumpUrl_ = data.jumpstr;
  boxAsked_ = false;
  ShowBoard(data);
  if (state_ == DiceState::Ready) OnShowGuide();
}

void MonopolyWindow::ResetAllEffect() {
  turn_.Stop();
  ui.Page("state", "closeList").Page("event", "close").Page("explainTips", "explainTips");
  ui["touch"].Hide();
  board_.ResetEffects();
  dice_.Reset();
}

void MonopolyWindow::ShowBoard(const MonopolyDataArgs& data) {
  ResetAllEffect();
  dice_.RefreshDice();
  boxId_ = ValueOf(data.boardData, &RichManBoardTableData::DropID);
  state_ = board_.Build(data) ? DiceState::Ready : DiceState::None;
  if (state_ == DiceState::None) LogSystem::Warn("The dice game has no board to show");
}

void MonopolyWindow::ShowMirror() { ShowBoard(Mirror<ServerMonopolyData>().GetUIData()); }

/// A throw that has begun goes on.
Routine MonopolyWindow::ShowRenewedBoard() {
  co_await Until([this] { return state_ == DiceState::None || state_ == DiceState::Ready; });
  ShowMirror();
}

void MonopolyWindow::OnShowGuide() const {
  UserClientData& saved = Mirror<UserClientData>();
  if (saved.haveReadMonopolyGuide) return;
  Windows().OpenEnforceWindow(EnforceWindowPage::PicExplainWindow,
                              PicExplainWindowArgs{{"4902004,Monopoly1", "4902004,Monopoly2"}});
  saved.UpdateMonopolyGuideRead(true);
}

// Throws

/// Without such a die it offers the way to more.
bool MonopolyWindow::MayThrow(DiceId die) {
  if (state_ != DiceState::Ready) return false;
  if (Mirror<ServerBagData>().HasItem(die)) return true;
  Windows().ShowWarningByIndex("MONOPOLY_NODICE", [jump = jumpUrl_] { Windows().ParamJump(jump, History::Restart); });
  return false;
}

void MonopolyWindow::OnDropDiceNormal() {
  if (!MayThrow(WoodDiceId)) return;
  state_ = DiceState::Throwing;
  turn_.Restart(whileOpen, ThrowWoodenDie());
}

Routine MonopolyWindow::ThrowWoodenDie() {
  co_await dice_.LuckyDrop();
  RequireDice(WoodDiceId, 0);
}

void MonopolyWindow::OnDropDiceSenior() {
  if (!MayThrow(JadeDiceId)) return;
  state_ = DiceState::Choosing;
  ui.Page("state", "openList")["diceList"].Play("into");
  ui["touch"].Show();
  dice_.PickUp(JadeDiceId);
}

void MonopolyWindow::OnSelectSenior(int face) {
  if (state_ != DiceState::Choosing) return;
  ui.Page("state", "closeList")["touch"].Hide();
  RequireDice(JadeDiceId, face);
}

/// The mask lies under the faces, and over the walk's bubble.
void MonopolyWindow::OnMask() {
  ui["touch"].Hide();
  if (state_ != DiceState::Choosing) return;
  ui.Page("state", "closeList");
  dice_.Reset();
  state_ = DiceState::Ready;
}

void MonopolyWindow::RequireDice(DiceId die, int points) {
  thrown_ = die;
  state_ = DiceState::DiceWaiting;
  Mirror<ServerMonopolyData>().RequireDice(points);
}

void MonopolyWindow::OnGetMonopolyDice(const EventArgs& answer) {
  const auto* roll = answer.As<MonopolyStepArgs>();
  if (!roll) return OnActivityClosed("MONOPOLY_ACTIVITY_CLOSE_DICE");
  if (roll->touchCells.empty() || state_ != DiceState::DiceWaiting) return ShowMirror();  // there is no walk to play
  state_ = DiceState::DiceShow;
  turn_.Restart(whileOpen, PlayRoll(*roll));
}

Routine MonopolyWindow::PlayRoll(MonopolyStepArgs roll) {
  co_await dice_.Land(thrown_, roll.dicepoint);
  BoardWalk walk(board_, ui, std::move(roll));
  co_await walk.ProcessTouchCells();
  state_ = DiceState::Ready;
}

// The box

void MonopolyWindow::OnClickBox() {
  if (state_ != DiceState::Ready) return;
  if (board_.boxState != BOX_STATUS_MAY) return ShowBoxReward(boxId_);
  const Action open = life.Guard([this] {
    boxAsked_ = true;
    Mirror<ServerMonopolyData>().RequireBox();
  });
  Windows().ShowComfirmWarningWithIcon(LocalizedDataTool::GetString("MONOPOLY_OPEN_BOX"), {},
                                       Table<DropDataSet>().PreviewOf(boxId_), open);
}

void MonopolyWindow::OnGetMonopolyBox(const EventArgs& answer) {
  if (!answer) return OnActivityClosed("MONOPOLY_ACTIVITY_CLOSE_BOX");
  board_.boxState = BOX_STATUS_ALREADY;
  board_.RefreshBox();
}

// Leaving

void MonopolyWindow::OnClickBackButton() {
  if (state_ == DiceState::None) return ForceQuit();
  if (state_ != DiceState::Ready) return;
  if (board_.boxState == BOX_STATUS_MAY && !boxAsked_) return OnClickBox();
  ForceQuit();
}

void MonopolyWindow::OnActivityClosed(std::string_view textKey) {
  Windows().ShowComfirmWarningByIndex(textKey);
  turn_.Restart(whileOpen, LeaveAfterDialog());
}

/// However that is closed.
Routine MonopolyWindow::LeaveAfterDialog() {
  while (Windows().IsEnforceWindowOpen(EnforceWindowPage::WarningWindow)) co_await NextFrame();
  ForceQuit();
}

void MonopolyWindow::ForceQuit() {
  ResetAllEffect();
  Windows().ParamJump(Format("Activity,Activity ID,{0}", activityId_), History::Restart);
}

}  // namespace vextor
