#include "game/mission/ui/MissionItems.h"

#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/BagTables.h"
#include "game/bag/DropTables.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/common/Refusal.h"
#include "game/common/ui/UITool.h"
#include "game/mission/ServerMissionDataList.h"
#include "game/mission/ui/MissionRow.h"
#include "game/rewards/RewardPopups.h"

namespace vextor {
namespace {

/// The player's level first, then the mission that comes before.
std::vector<std::string> LocksOf(const MissionGuideGroupData& group) {
  std::vector<std::string> locks;
  if (group.IsLevelLock())
    locks.push_back(LocalizedDataTool::GetStringWithFormat("LEADER_LOCK", group.guideTableData->unlocklv));
  if (group.IsPreMissionLock()) {
    locks.push_back(LocalizedDataTool::GetStringWithFormat("GUIDEMISSION_UNLOCK", group.unlockPreGroupName(),
                                                           group.unlockPreMissionName()));
  }
  return locks;
}

/// The box may hold experience or money of which the player can hold no more.
Refusal WhyNoMoreOf(int dropId) {
  const std::array tokens{ConstantDataTool::GetIntVal("exp_token"), ConstantDataTool::GetIntVal("money_token")};
  for (const BoxShowItem& shown : ValueOf(Table<DropDataSet>().GetDropBoxData(dropId), &DropBoxTableData::showList)) {
    const MaterialTableData* material = Table<MaterialDataSet>().GetMaterialTableData(shown.showItem);
    const CurrencyTableData* currency = Table<MaterialDataSet>().GetCurrencyTableData(shown.showItem);
    if (!(material || currency) || std::ranges::count(tokens, shown.showItem) == 0) continue;
    if (!material && currency->max < 1) continue;  // its row names no limit
    if (ItemSetMsgCtrl::GetItemNumById(shown.showItem) < (material ? material->maxvalue : currency->max)) continue;
    const TextId name = material ? material->materialName : currency->currencyName;
    return {"TOKEN_FULL", LocalizedDataTool::GetString(name)};
  }
  return {};
}

}  // namespace

void MissionListItem::InitData(const ServerMissionData& mission) const {
  ui["name"].Text(ValueOf(mission.missionData, &MissionTableData::name));
  FillMissionRow(mission, {ui, ui["missionDes"], ui["missionProgress"], ui["itemList"], ui["rewardButton"]});
}

void MissionGuideItem::InitData(const MissionPtr& mission) const {
  const MissionTableData& row = *mission->missionData;
  ui.Page("state", mission->GetMissionState()).Page("start", row.frontmissionid.empty() ? 0 : 1);
  ui["icon"].Icon(UITool::GetMissionIcon(row.icon));
  ui["name"].Text(row.name);
  ui.Click(
      [mission] { Windows().OpenEnforceWindow(EnforceWindowPage::MissionGuideInfoWindow, MissionInfoArgs{mission}); });
}

void MissionGuideItem::Lock() const {
  ui.Page("state", MISSION_WAITONSHELF).Page("start", 0).Click({});
  ui["icon"].Icon("");
  ui["name"].Text("");
}

void MissionGuideGroupIndexItem::InitData(const MissionGuideGroupData& group, Action open) const {
  const GuideMissionTableData& row = *group.guideTableData;
  const auto locks = LocksOf(group);
  ui.Page("state", static_cast<int>(locks.empty() ? group.state() : EGroupState::Locked));
  ui.Page("unlockdes", static_cast<int>(locks.size()));
  ui["lockdes"].Text(locks.empty() ? "" : locks.front());
  ui["lockdes2"].Text(locks.size() < 2 ? "" : locks.back());
  ui["name"].Text(group.name());
  ui["num"].Text(row.num);
  ui["missionProgress"].Value(group.GetCompleteCount(), group.completeMax());
  ui["icon"].Icon(UITool::GetMissionIcon(row.backpic));
  ClientRewardListTool::GetShowItemList(row.guidRwardItem, ui["itemList"].Clear(), {.shownum = true, .usetip = true});
  ui.Click([group, open = std::move(open)] {
    if (group.IsLocked()) return Windows().ShowPopWarning(LocksOf(group).front());
    open();
  });
}

void MissionActiveBoxItem::InitData(const ServerActiveBoxData* box) const {
  enum Look { ready, shut, opened };
  const ActiveBoxTableData* row = box ? box->activeboxData : nullptr;
  const int state = row ? box->GetState() : ACTIVEBOXSTATE_LOCK;
  if (!ui.Show(state != ACTIVEBOXSTATE_LOCK).Shown()) return;
  ui.Page("state", state == ACTIVEBOXSTATE_CANOPEN ? ready : state == ACTIVEBOXSTATE_HAVEOPEN ? opened : shut);
  ui.Click([row, state] {
    if (state != ACTIVEBOXSTATE_CANOPEN) return ShowBoxReward(row->dropbox);
    if (!Refused(WhyNoMoreOf(row->dropbox))) SendOpenMissionBox(row->id);
  });
}

void MissionInfoWindow::OnInit() {
  AddPackage("UIRes/MaterialIcon");
  Content("MissionWindow", "GuideMissionInfoWindow");
  ui["closeButton"].Click([this] { Close(); });
  ui["rewardButton"].Click([this] {
    const MissionPtr mission = args.mission;
    Close();
    if (mission)
      SendMsgRequireCommitMission(mission->id(), ValueOf(mission->missionData, &MissionTableData::rewardItem));
  });
}

void MissionInfoWindow::Refresh() {
  constexpr int notYetPage = 3;
  if (!args.mission) return;
  static const MissionTableData unknown;
  const MissionTableData& row = args.mission->missionData ? *args.mission->missionData : unknown;
  FillMissionRow(*args.mission, {ui, ui["missionDes"], ui["missionProgress"], ui["itemShowList"]});
  if (args.mission->GetMissionState() == MISSION_WAITONSHELF) ui.Page("state", notYetPage);
  ui["name"].Text(row.name);
  ui["guideDes"].Text(row.guide_des);
  ui["guideDes2"].Text(row.guide_des2);
}

}  // namespace vextor
