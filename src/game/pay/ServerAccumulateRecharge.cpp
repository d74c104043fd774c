#include "game/pay/ServerAccumulateRecharge.h"

#include "framework/event/EventSystem.h"
#include "framework/network/Send.h"
#include "game/activity/ActivityTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {

AccumulateData::AccumulateData(const ForeverTotalRechargeTableData& row) : tableData(&row) {
  SetType(Mirror<ServerPlayerData>().playerData.payment,
          Mirror<ServerAccumulateRecharge>().GetInfos().value_or(AccumulateRechargeInfoList{}).infos,
          Table<ActivityDataSet>().ForeverTotalRechargeList);
}

void AccumulateData::SetType(int64_t payMent, const std::vector<AccumulateRechargeInfo>& serverInfoList,
                             const std::vector<ForeverTotalRechargeTableData>& tableDataList) {
  using enum AccumulateType;
  serverData.reset();
  if (payMent < tableData->id) {
    const auto row = std::ranges::find(tableDataList, tableData->id, &ForeverTotalRechargeTableData::id);
    accumulateType = row == tableDataList.begin() || payMent >= std::prev(row)->id ? Accumulate : Normal;
    return;
  }
  const auto claim = std::ranges::find(serverInfoList, tableData->id, &AccumulateRechargeInfo::rechargeid);
  if (claim != serverInfoList.end()) serverData = *claim;
  accumulateType = serverData ? Receive : NotReceive;
}

void ServerAccumulateRecharge::RequireData() const { Send(GameMessage_CGGetAccumulateRechargeInfo{}); }

void ServerAccumulateRecharge::SetInfo(const AccumulateRechargeInfoList& claimed) {
  infos_ = claimed;
  RefreshAccmulate();
}

void ServerAccumulateRecharge::RefreshAccmulate() const { PostEvent(MessageDefine::OnRefreshAccumulate); }

std::vector<AccumulateData> ServerAccumulateRecharge::accmulateDataList() const {
  if (!infos_) return {};
  const auto& rows = Table<ActivityDataSet>().ForeverTotalRechargeList;
  return std::vector<AccumulateData>(rows.begin(), rows.end());
}

bool ServerAccumulateRecharge::AnyRewardWaits() const {
  return std::ranges::count(accmulateDataList(), AccumulateType::NotReceive, &AccumulateData::accumulateType) > 0;
}

int ServerAccumulateRecharge::GetReceiveIndex() const {
  const std::vector<AccumulateData> tiers = accmulateDataList();
  const auto open = std::ranges::find_if(tiers, [](const AccumulateData& tier) {
    return tier.accumulateType == AccumulateType::NotReceive || tier.accumulateType == AccumulateType::Accumulate;
  });
  return open == tiers.end() ? 0 : static_cast<int>(open - tiers.begin());
}

void SendRewardAccumulateRecharge(int rechargeid) {
  Send(GameMessage_CGGetAccumulateRechargeReward{.rechargeid = rechargeid});
}

}  // namespace vextor
