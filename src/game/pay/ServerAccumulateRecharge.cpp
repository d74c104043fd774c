#include "game/pay/ServerAccumulateRecharge.h"

#include "framework/event/EventSystem.h"
#include "framework/network/Send.h"
#include "framework/windows/NoticeCenter.h"
#include "game/activity/ActivityTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {

void ServerAccumulateRecharge::RequireData() const { Send(GameMessage_CGGetAccumulateRechargeInfo{}); }

void ServerAccumulateRecharge::SetInfo(const AccumulateRechargeInfoList& claimed) {
  infos_ = claimed;
  RefreshAccmulate();
}

void ServerAccumulateRecharge::RefreshAccmulate() const {
  PostEvent(MessageDefine::OnRefreshAccumulate);
  NoticeCenter::Instance().SetUpdate();
}

std::vector<AccumulateData> ServerAccumulateRecharge::accmulateDataList() const {
  using enum AccumulateType;
  std::vector<AccumulateData> tiers;
  if (!infos_) return tiers;
  const int64_t paid = Mirror().playerData->playerData.payment;
  bool earlierReached = true;
  for (const ForeverTotalRechargeTableData& row : Table<ActivityDataSet>().ForeverTotalRechargeList) {
    const auto claim = std::ranges::find(infos_->infos, row.id, &AccumulateRechargeInfo::rechargeid);
    if (paid < row.id) {
      tiers.push_back({&row, {}, earlierReached ? Accumulate : Normal});
    } else if (claim == infos_->infos.end()) {
      tiers.push_back({&row, {}, NotReceive});
    } else {
      tiers.push_back({&row, *claim, Receive});
    }
    earlierReached = paid >= row.id;
  }
  return tiers;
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
