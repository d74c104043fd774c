#include "game/rewards/RewardsExports.h"

#include "framework/windows/UIManager.h"
#include "game/bag/BagExtension.h"
#include "game/bag/DropTables.h"
#include "game/player/MirrorExports.h"
#include "game/rewards/BagRoom.h"
#include "game/rewards/Gains.h"
#include "game/rewards/RewardPopups.h"

namespace vextor {
namespace {

void ExportGains(Client& client) {
  using Owner = ServerDataManager;
  client.Export<Owner>()
      .Function("AddReward",
                [](Owner&, const std::optional<rewardsdata>& reward) {
                  if (reward) AddReward(*reward);
                })
      .Function("AddRewardInfo",
                [](Owner&, const std::optional<rewardsInfo>& reward) {
                  if (reward) AddRewardInfo(*reward);
                })
      .Function("CheckRewardData", [](Owner&, std::optional<rewardsdata> given) {
        rewardsdata reward = std::move(given).value_or(rewardsdata{});
        reward.normal.Edit();
        reward.extra.Edit();
        return reward;
      });
}

void ExportBagChecks(Client& client) {
  using Owner = ServerDataManager;
  using Rewards = std::optional<std::vector<BoxShowItem>>;
  const auto forRewards = [](Owner&, Rewards rewards, bool tip) -> std::optional<BagList> {
    if (!rewards) return std::nullopt;
    if (tip) Refused(WhyNoRoomFor(*rewards));
    return CheckBagListForReward(*rewards);
  };
  static constexpr auto told = [](BagList full, bool tip) {
    if (tip) Refused(WhyFull(full));
    return full;
  };
  ExportOnMirror<CheckHeroesBag, CheckEquipsBag, CheckHeroBagAndEquipBag>(client);
  client.Export<Owner>()
      .Function("CheckHeroBagAndEquipBag", forRewards)
      .Function("CheckBagListForReward", forRewards)
      .Function("GetTItemID", [](Owner&, const LuaValue& entry) { return entry.Table().Get("showItem").Or(-1); })
      .Function("CheckBagBySingleItem",
                [](Owner&, int item, bool tip) { return told(CheckBagBySingleItem(item), tip); })
      .Function("CheckItemSingle",
                [](Owner&, bool tip, bool heroFull, bool equipFull, const LuaTable& list, int item) {
                  const BagList met = told(CheckItemSingle(item, {heroFull, equipFull}), tip);
                  for (const BagType bag : {HERO_BAG, EQUIP_BAG}) {
                    if (met[bag - 1]) list.Set(int{bag}, true);
                  }
                })
      .Function("CheckDropBox",
                [](Owner&, const DropBoxTableData& box, bool heroFull, bool equipFull) {
                  return CheckDropBox(box, {heroFull, equipFull});
                })
      .Function("CheckBagList", [](Owner&, std::optional<BagList> bags, Action next) {
        CheckBagList(bags.value_or(BagList{}), std::move(next));
      });
}

}  // namespace

void ExportRewards(Client& client) {
  ExportGains(client);
  ExportBagChecks(client);
  client.Export<UIManager>()
      .Function("ShowRewardWarning",
                [](UIManager&, const std::optional<rewardsdata>& reward, const LuaValue& endOrMissionPoint) {
                  const bool isEnd = bool(endOrMissionPoint.Function());
                  if (reward) ShowRewardWarning(*reward, isEnd ? FromLua<Action>(endOrMissionPoint) : Action());
                })
      .Function("ShowBoxReward", [](UIManager&, int dropId) { ShowBoxReward(dropId); });
  client.exports->Records<RewardWarningWindowArgs, BoxWarningWindowArgs>();
}

}  // namespace vextor
