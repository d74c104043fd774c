#include "game/mission/ui/NextMissionSign.h"

#include "framework/windows/UIManager.h"
#include "game/city/CityEvents.h"
#include "game/mission/ServerMissionDataList.h"
#include "game/player/ServerDataManager.h"

namespace vextor {
namespace {

void GoOnWith(const ServerMissionData& mission) {
  const MissionTableData& row = *mission.missionData;
  if (mission.IsComplete()) return SendMsgRequireCommitMission(row.id, row.rewardItem);
  if (!row.jumpto.empty()) return Windows().ParamJump(row.jumpto);
  Windows().GoToPage(WindowPage::MissionWindow);
}

}  // namespace

NextMissionSign::NextMissionSign() {
  life_.Keep(RegisterEvent(OnCityEntered, [this](const Node& city) {
    ui_ = city.Find("nextMission");  // not every layout has one
    Refresh();
  }));
  for (const MessageDefine change : {MessageDefine::OnPushMissionRET, MessageDefine::OnCommitMissionRET})
    life_.Keep(RegisterEvent(change, [this](const EventArgs&) { Refresh(); }));
}

void NextMissionSign::Refresh() const {
  if (!ui_) return;
  const MissionPtr next = Mirror<ServerMissionDataList>().NextMission();
  ui_.Show(next != nullptr);
  if (!next) return;
  ui_.Page("state", next->IsComplete() ? "ready" : "doing").Text(next->missionData->des);
  ui_.Click([next] { GoOnWith(*next); });
}

}  // namespace vextor
