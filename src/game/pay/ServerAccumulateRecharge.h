// The rewards for all that the player has ever paid. A tier's id is the payment that reaches it.
#pragma once

#include <optional>

#include "game/pay/PayMessages.h"

namespace vextor {

struct ForeverTotalRechargeTableData;

enum class AccumulateType {
  Receive,     ///< claimed
  NotReceive,  ///< reached, and waiting
  Accumulate,  ///< the next to be reached
  Normal,      ///< further away
};

struct AccumulateData {
  /// By the mirror as it is now.
  explicit AccumulateData(const ForeverTotalRechargeTableData& row);

  /// Works the state out from what has been paid, the tiers that the server lists, and all the tiers' rows.
  void SetType(int64_t payMent, const std::vector<AccumulateRechargeInfo>& serverInfoList,
               const std::vector<ForeverTotalRechargeTableData>& tableDataList);

  const ForeverTotalRechargeTableData* tableData;    ///< never null
  std::optional<AccumulateRechargeInfo> serverData;  ///< once it is claimed
  AccumulateType accumulateType = AccumulateType::Normal;
};

class ServerAccumulateRecharge {
 public:
  void RequireData() const;

  /// A tier that the server lists is claimed, whatever its status.
  void SetInfo(const AccumulateRechargeInfoList& claimed);
  const std::optional<AccumulateRechargeInfoList>& GetInfos() const { return infos_; }

  /// Tells the page and the red dots that the tiers may have changed.
  void RefreshAccmulate() const;

  /// By the player's payment as it is now; none before the server has said which are claimed.
  std::vector<AccumulateData> accmulateDataList() const;

  bool AnyRewardWaits() const;

  /// The tier that the page scrolls to: the first that waits or is being saved for, else the very first.
  int GetReceiveIndex() const;

 private:
  std::optional<AccumulateRechargeInfoList> infos_;
};

void SendRewardAccumulateRecharge(int rechargeid);

}  // namespace vextor
