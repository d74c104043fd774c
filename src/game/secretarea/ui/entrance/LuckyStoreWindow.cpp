/*
 * Runs a draw on a turning disc, from the choice of a table to the display of what was won. The
 * server's reply starts the turn, Update moves the disc until it lands, and an effect then leads
 * on to the rewards and after them the relics. The state of the disc guards the window: closing it
 * or changing the table works only while it is Ready. Scripts supply the shop, the start of a draw
 * and the sectors.
 */
#include "game/secretarea/ui/entrance/LuckyStoreWindow.h"

#include "engine/lua/Override.h"
#include "framework/windows/UIManager.h"
#include "game/rewards/RewardPopups.h"

namespace vextor {

void LuckyStoreWindow::RefreshShop() { Overridden<&LuckyStoreWindow::RefreshShop>(this); }

void LuckyStoreWindow::OnClickStartDraw() { Overridden<&LuckyStoreWindow::OnClickStartDraw>(this); }

// Without an answer from a script, drawing is refused.
bool LuckyStoreWindow::CanDraw() { return Overridden<&LuckyStoreWindow::CanDraw>(this).value_or(false); }

LuckySector LuckyStoreWindow::GetAngByTypeNum(int type, int num) {
  return Overridden<&LuckyStoreWindow::GetAngByTypeNum>(this, type, num).value_or(LuckySector{});
}

void LuckyStoreWindow::OnInit() {
  Content("SecretAreaWindow", "TurntableWindow");
  AddPackage("UIRes/SecretPicDisc");
  AddPackage("UIRes/MaterialIcon");
  tableButtons_ = ui.Family("btnTurntableSelect{0}", static_cast<int>(EDrawID::High));
  // Buttons count from 1, like EDrawID. The capture takes the value before the increment, so each
  // button keeps its own table.
  for (int table = 1; const Node& button : tableButtons_)
    button.Click([this, id = EDrawID{table++}] { RefreshSelect(id); });
  ui["btnTurntableStart"].Click([this] { OnClickStartDraw(); });
  ui["btnClose"].Click([this] { Close(); });
  Listen(MessageDefine::OnSecretAreaLuckDrawRET, &LuckyStoreWindow::OnDrawn);
}

void LuckyStoreWindow::SetData(const EventArgs&) {
  ui["cmptTurntable"].Rewind("slight");
  // The reset has to come first, since RefreshSelect ignores a new table unless the disc is Ready.
  ResetRotar();
  RefreshSelect(EDrawID::Low);
  RefreshShop();
}

void LuckyStoreWindow::Close() {
  if (disc.State() == ETableState::Ready) EnforceWindow::Close();
}

void LuckyStoreWindow::BanControl(bool iscan) const {
  for (const Node& button : tableButtons_) button.Touchable(iscan);
}

void LuckyStoreWindow::ResetRotar() {
  disc.Reset();
  BanControl(true);
}

void LuckyStoreWindow::RefreshSelect(EDrawID table) {
  if (disc.State() == ETableState::Ready) {
    ResetRotar();
    mSelected = {table};
  }
  // This runs even when the choice was refused, so a button clicked in mid-turn goes back to
  // showing the table still selected.
  for (int id = 1; const Node& button : tableButtons_) button.Select(EDrawID{id++} == mSelected.tableID);
}

void LuckyStoreWindow::OnDrawn(const EventArgs& args) {
  const auto* result = args.As<LuckDrawRETAgs>();
  // Arguments of another type clear the stored result and start no turn.
  mDrawResult = result ? std::optional(*result) : std::nullopt;
  if (result) StartTurn();
}

std::vector<int> LuckyStoreWindow::Aim() {
  const LuckySector sector = mDrawResult ? GetAngByTypeNum(mDrawResult->type, mDrawResult->count) : LuckySector{};
  ui["cmptTurntable"].Page("slight", sector.pos);
  return sector.angles;
}

void LuckyStoreWindow::Update() {
  const bool landed = disc.Advance(Time::Delta());
  const Node table = ui["cmptTurntable"].Turn(disc.Rotation());
  // The result is copied into the callback, because another draw may replace mDrawResult before
  // the effect has ended.
  if (landed)
    table.Play("slight",
               whileOpen.Guard([this, result = mDrawResult.value_or(LuckDrawRETAgs{})] { ProcessResult(result); }));
}

void LuckyStoreWindow::ProcessResult(const LuckDrawRETAgs& result) {
  // With no items there is no popup to wait for, so the relics follow at once.
  if (result.rewards.items.empty()) return ProcessHalidom(result);
  ShowRewardWarning({.normal = result.rewards}, whileOpen.Guard([this, result] { ProcessHalidom(result); }));
}

void LuckyStoreWindow::ProcessHalidom(const LuckDrawRETAgs& result) {
  if (!result.process.empty())
    Windows().OpenEnforceWindow(EnforceWindowPage::HalidomRewardWindow, HalidomRewardWindowArgs{result.process});
  if (disc.State() == ETableState::Stop) ResetRotar();  // else the next draw is spinning already
  RefreshShop();
}

}  // namespace vextor
