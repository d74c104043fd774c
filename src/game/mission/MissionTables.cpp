#include "game/mission/MissionTables.h"

#include "framework/tables/ScriptTables.h"
#include "framework/tables/TableLoader.h"
#include "game/bag/BagEnums.h"
#include "game/common/CommonEnum.h"

namespace vextor {

void MissionTableData::Complete() {
  if (!rewardItem.empty()) return;
  if (leaderexp != 0) rewardItem.push_back({ITEM_TYPE_PLAYER_EXP * CommonEnum::TypeToItemCof, leaderexp});
  if (activevalue != 0) rewardItem.push_back({CommonEnum::missionPoint, activevalue});
  AppendRewardColumns(rewardItem, {{rewarditem1, itemnum1},
                                   {rewarditem2, itemnum2},
                                   {rewarditem3, itemnum3},
                                   {rewarditem4, itemnum4},
                                   {rewarditem5, itemnum5},
                                   {rewarditem6, itemnum6}});
}

void ActiveBoxTableData::Complete() {
  if (activeBoxItem.empty()) AppendRewardColumns(activeBoxItem, {{dropbox, costactivevalue}});
}

void GuideMissionTableData::Complete() {
  if (guidRwardItem.empty())
    AppendRewardColumns(guidRwardItem, {{showitem1, num1}, {showitem2, num2}, {showitem3, num3}});
}

void MissionDataSet::OnLoadFinished() {
  for (const auto& mission : MissionList) {
    if (GetGuideMission(mission.missiongroupid)) byGuideGroup.Enter(mission.missiongroupid, mission);
  }
}

template <>
constexpr LookUps lookUpsOf<MissionDataSet> = [](LuaExports& exports) {
  Offer<&MissionDataSet::GetMissiont, &MissionDataSet::GetActiveBox, &MissionDataSet::GetGuideMission>(exports);
  OfferIfAny<&MissionDataSet::GetGuidItemList>(exports);
};
template struct TableLoader<MissionDataSet>;

}  // namespace vextor
