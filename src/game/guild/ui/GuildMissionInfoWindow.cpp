#include "game/guild/ui/GuildMissionInfoWindow.h"

#include "framework/windows/UIManager.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/guild/Donations.h"
#include "game/guild/GuildRequests.h"
#include "game/guild/GuildTables.h"
#include "game/guild/ui/DutyCells.h"
#include "game/mission/ServerMissionDataList.h"
#include "game/player/ServerDataManager.h"

namespace vextor {
namespace {

std::string DutyGuideText(const MissionTableData& row, const missionTinyInfo& state) {
  constexpr int namesLevel = 413;  // a logic
  std::string text = row.guide_des2;
  if (state.dynamicparam != 0 && row.missionlogic == namesLevel) {
    text = Format(text, LocalizedDataTool::GetDescriptById(ClueParamToMissinName(state.dynamicparam)));
  } else if (state.dynamicparam != 0) {
    text = Format(text, state.dynamicparam);
  }
  if (row.targetval == 1) return text;
  return Format("{0}({1}/{2})", text, state.parameters.empty() ? 0 : state.parameters.front(), row.targetval);
}

}  // namespace

bool DutyMissionIsGone(int missionId) {
  const bool gone = Mirror<ServerMissionDataList>().GetMissionState(missionId) == MISSION_OFFSHELF;
  if (gone) Windows().ShowPopWarningByIndex("GUILDDUTY_DONATE_REFRESH");
  return gone;
}

void GuildMissionInfoWindow::OnInit() {
  Content("GuildActivityWindow", "MissionInfoWindow");
  ui["closeButton"].Click([this] { Close(); });
  ui["rewardButton"].Click([this] { Claim(); });
  ui["goButton"].Click([this] { Go(); });
  ui["donateButton"].Click([this] { Donate(); });
  Listen(MessageDefine::OnAskLeaveGuildRET, [this] { Close(); });
}

void GuildMissionInfoWindow::Refresh() {
  const MissionPtr mission = Mirror<ServerMissionDataList>().GetMission(args.missionid);
  const bool known = mission && mission->missionData;
  row_ = known ? *mission->missionData : MissionTableData{};

  ui["loaderHead"].Icon(MissionGiverIcon(args));
  ui["name"].Text(row_.name);
  ui["missionDes"].Text(row_.des);
  ui["guideDes"].Text(row_.guide_des);
  ui["guideDes2"].Text(known ? DutyGuideText(row_, mission->missionInfo) : "");
  ClientRewardListTool::GetShowItemList(row_.rewardItem, ui["itemShowList"].Clear(), {.shownum = true, .usetip = true});

  const bool complete = args.missionState == GuildMissionState::Complete;
  ui.Page("received", args.missionState == GuildMissionState::Rewarded ? "yes" : "no");
  ui.Page("state", complete ? "receive" : IsDonationMission(row_) ? "donate" : row_.jumpto.empty() ? "none" : "go");
  const Node pointer = ui["rewardButton/guidePoint"].Clear().Scale({1.2f, 1.2f});
  if (complete) pointer.Effect("ui_lingshoushengji_tixing");
}

void GuildMissionInfoWindow::Claim() {
  CloseWith([id = args.missionid] { RequireGuildGetDutyReward(GetGuildDutyRewardType_Mission, id); });
}

void GuildMissionInfoWindow::Go() {
  if (!DutyMissionIsGone(args.missionid)) CloseWith([jump = row_.jumpto] { Windows().ParamJump(jump); });
}

void GuildMissionInfoWindow::Donate() {
  if (DutyMissionIsGone(args.missionid)) return;
  const Action choose = whileOpen.Guard([this] {
    auto donation = DonationFor(row_);
    if (!donation) return;
    donation->OnDonateFinsh = whileOpen.Guard([this] { Close(); });
    Windows().OpenEnforceWindow(EnforceWindowPage::DonateWindow, *donation);
  });
  const bool nothingToGain = args.missionState == GuildMissionState::Rewarded &&
                             args.progress >= ValueOf(args.dutyMain, &GuildDutyMainDataTable::count);
  if (nothingToGain) return Windows().ShowWarningByIndex("GUILDDUTY_CONFIRM_DONATE", choose);
  choose();
}

}  // namespace vextor
