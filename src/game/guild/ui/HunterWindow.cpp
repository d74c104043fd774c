#include "game/guild/ui/HunterWindow.h"

#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/DropTables.h"
#include "game/chat/ui/ChatButton.h"
#include "game/chat/ui/ChatCityComponent.h"
#include "game/common/Help.h"
#include "game/common/ui/SmallWidgets.h"
#include "game/guild/GuildEvents.h"
#include "game/guild/GuildRequests.h"
#include "game/guild/GuildTables.h"
#include "game/guild/ServerGuildData.h"
#include "game/guild/ui/DutyCells.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"
#include "game/rewards/RewardPopups.h"

namespace vextor {
namespace {

/// The plan may be changed once a day.
std::string TimeToNextPlan() {
  return TimeDataTool::GetRemainTimeHMS(TimeDataTool::GetLongTime(TimeDataTool::GetThisDayEndTime()));
}

}  // namespace

void HunterWindow::OnInit() {
  Content("GuildActivityWindow", "HunterWindow", "cmptHunterWindow");
  ui["btnReturn"].Click([this] {
    if (!isplaying_) Close();
  });
  ui["helpBtn"].Click([] { OpenHelpWindow("Hunter"); });
  ui["btnMonster"].Click([this] { ui.Page("help", "yes"); });
  ui["touch"].Click([this] { ui.Page("help", "no"); });
  ui["btnBoxWanted"].Click([this] { OnClickDutyBox(); });
  ui["btnLastReward"].Click([this] { OnClickLastReward(); });
  ui["btnRefresh"].Click([this] { OnClickRefresh(); });
  ui["cmptChat"].As<ChatButton>();
  for (const BtnGuildMission* cell : Cells()) {
    cell->ui["cmptMission/btnMissionClick"].Click([this, cell] { OnClickMission(*cell); });
    ui["listKeyWord"].Add<CmptKeyWord>();
  }

  Listen(MessageDefine::OnRefreshGuildData, [this](const RefreshGuildData& news) { RefreshUI(news.dutyData); });
  Listen(MessageDefine::OnRefreshGuildPlanRefresh, [this](const RefreshGuildPlanData& news) {
    duty_->plan_refresh = news.plan;
    RefreshPlan();
    SetUpdateNotice();
  });
  Listen(MessageDefine::OnRefreshGuildEffect,
         [this](const RefreshGuildEffect& paper) { whileShown.Run(RevealKeyWord(paper.index)); });
  Listen(MessageDefine::OnDonateShake, [this](const DonateShakeData& given) {
    for (const BtnGuildMission* cell : Cells()) {
      if (cell->Slot().missionid == given.missionid) cell->Shake();
    }
  });
}

std::vector<BtnGuildMission*> HunterWindow::Cells() const {
  std::vector<BtnGuildMission*> cells;
  for (const Node& cell : ui.Family("cmptMission00{0}", std::ssize(duty_->myGuildMissions)))
    cells.push_back(&cell.As<BtnGuildMission>());
  return cells;
}

ChatCityComponent& HunterWindow::Chat() const { return ui["chat"].As<ChatCityComponent>(); }

void HunterWindow::OnShown() {
  Chat().InitUI(ChatCityComponent::Where::Social);
  RegNoticeDot(ui["btnLastReward"], NoticeEnum::LdotGuildDutyLastReward);
  ui.Page("help", "no");
  RefreshUI(Mirror<ServerGuildData>().guildDutyData);
  if (!Mirror<ServerGuildData>().guildDutyData) return;

  UserClientData& device = Mirror<UserClientData>();
  if (!device.guildDutyHelped) {
    device.UpdateGuildDutyHelped();
    OpenHelpWindow("Hunter");
  }
  const bool anyPaper = std::ranges::any_of(duty_->myGuildMissions, [&](const GuildMissionData& slot) {
    return device.isGuildRecoverEffectRecovered(duty_->sn, slot.index + 1);
  });
  if (duty_->dutyState == SECRETDUTY_ACTIVE && anyPaper) whileShown.Run(RecoverSecret());
}

void HunterWindow::OnHide() {
  Chat().ReleaseUI();
  isplaying_ = false;
  for (BtnGuildMission* cell : Cells()) cell->StopEffect();
}

void HunterWindow::Refresh() { Chat().Refresh(); }

void HunterWindow::RefreshUI(std::shared_ptr<GuildDutyData> duty) {
  if (!duty) {
    whileShown.After(0, [this] { Close(); });  // not in the midst of its own opening
    return;
  }
  duty_ = std::move(duty);
  if (duty_->dutyBoxState >= BOX_STATUS_NONE && duty_->dutyBoxState <= BOX_STATUS_ALREADY)
    ui["btnBoxWanted"].Page("state", duty_->dutyBoxState);
  RefreshDutyState();
  if (duty_->duty) ui["textWanted"].Text(LocalizedDataTool::GetString(duty_->duty->dutyDes));
  for (const auto cells = Cells(); const GuildMissionData& slot : duty_->myGuildMissions) {
    ui["listKeyWord"][slot.index].As<CmptKeyWord>().Init(slot, duty_->sn, duty_->dutyProgress);
    cells[slot.index]->Init(slot, duty_->sn);
  }
  RefreshPlan();
  SetUpdateNotice();
}

void HunterWindow::RefreshPlan() {
  const bool available = duty_->plan_refresh != 1 && duty_->dutyState != SECRETDUTY_COMPLETE;
  ui["btnRefresh"].Page("available", available ? "yes" : "no");
  toNextPlan_.Stop();
  if (!available) toNextPlan_.Restart(whileShown, TellByClock(ui["btnRefresh/time"], TimeToNextPlan));
}

// The poster

bool HunterWindow::Marked(Mark mark) const {
  return Mirror<UserClientData>().isGuildRecoverEffectRecovered(duty_->sn, static_cast<int>(mark));
}

void HunterWindow::SetMark(Mark mark) const {
  Mirror<UserClientData>().UpdateGuildRecoverEffect(duty_->sn, static_cast<int>(mark));
}

void HunterWindow::RefreshDutyState() {
  const SecretDutyState state = duty_->dutyState;
  if (state < SECRETDUTY_OFFSHELF || state > SECRETDUTY_COMPLETE) return;
  if (state < SECRETDUTY_ACTIVE || !Marked(Mark::PosterUnlocked)) {
    ui.Page("Wanted", "lock");
  } else if (state == SECRETDUTY_ACTIVE) {
    ui.Page("Wanted", "unlock");
  } else if (Marked(Mark::PosterFinished)) {
    ui.Page("Wanted", "finished");
  } else if (!isplaying_) {
    whileShown.Run(StampFinished());
  }
}

Routine HunterWindow::RevealKeyWord(int slot) {
  if (slot < 0 || slot >= ui["listKeyWord"].Count()) co_return;
  isplaying_ = true;
  const CmptKeyWord& card = ui["listKeyWord"][slot].As<CmptKeyWord>();
  co_await card.ShowEffect();
  co_await RecoverSecret();
}

Routine HunterWindow::RecoverSecret() {
  if (!Marked(Mark::PosterUnlocked)) {
    SetMark(Mark::PosterUnlocked);
    isplaying_ = true;
    ui.Page("Wanted", "effect");
    co_await Played(ui, "what");
  }
  isplaying_ = false;
  RefreshDutyState();
}

Routine HunterWindow::StampFinished() {
  constexpr float seconds = 0.25f;
  isplaying_ = true;
  ui.Page("Wanted", "finished");
  ui["bgTarget2"].Scale({3, 3}).Zoom({1, 1}, seconds);
  co_await Seconds(seconds);
  SetMark(Mark::PosterFinished);
  isplaying_ = false;
  RefreshDutyState();
}

// Buttons

void HunterWindow::OnClickMission(const BtnGuildMission& cell) const {
  if (isplaying_ || std::ranges::any_of(Cells(), &BtnGuildMission::isPlayingEffect)) return;
  Windows().OpenEnforceWindow(EnforceWindowPage::GuildMissionInfoWindow, cell.Slot());
}

void HunterWindow::OnClickDutyBox() const {
  if (duty_->dutyBoxState == BOX_STATUS_MAY) return RequireGuildGetDutyReward(GetGuildDutyRewardType_SecretDuty, 0);
  if (!duty_->duty) return;
  Windows().OpenEnforceWindow(EnforceWindowPage::BoxShowWarningWindow,
                              BoxWarningWindowArgs{.boxId = duty_->duty->rewarditem,
                                                   .words = LocalizedDataTool::GetString("GUILDDUTY_SECRET_REWARD"),
                                                   .useDoubleList = true});
}

void HunterWindow::OnClickLastReward() const {
  if (duty_->previousRewards.empty()) return Windows().ShowComfirmWarningByIndex("GUILDDUTY_NO_REWARD");
  std::vector<BoxShowItem> items;
  for (const int id : duty_->previousRewards)
    std::ranges::copy(Table<DropDataSet>().PreviewOf(id), std::back_inserter(items));
  Windows().ShowWarningWithIcon(LocalizedDataTool::GetString("GUILDDUTY_REWARD_TITLE"), {}, items,
                                [] { RequireGuildGetDutyReward(GetGuildDutyRewardType_Previous, 0); });
}

void HunterWindow::OnClickRefresh() const {
  if (duty_->plan_refresh == 1) return Windows().ShowPopWarningByIndex("GUILDDUTY_STOP_REFRESH_TIP");
  if (!Mirror<ServerGuildData>().isMeHaveRefreshPower())
    return Windows().ShowPopWarningByIndex("GUILDDUTY_REFRESH_WARNING");
  if (duty_->dutyState == SECRETDUTY_COMPLETE) return Windows().ShowPopWarningByIndex("GUILDDUTY_REFRESH_ALREADY");
  if (duty_->plan_refresh == 0)
    Windows().ShowWarningByIndex("GUILDDUTY_REFRESH_TITLE", [] { RequireGuildDutyPlanRefresh(1); });
}

}  // namespace vextor
