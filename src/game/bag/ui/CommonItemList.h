// A list of rewards, each of which opens its tip.
//
//   ui["itemList"].As<CommonItemList>().Init(*reply.rewards->normal);
#pragma once

#include "engine/ui/Widget.h"
#include "game/bag/ClientItemData.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

class CommonItemList : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/CommonItemList";

  enum class Flow { Horizontal, Vertical };
  void SetLayoutType(Flow flow);

  void Init(const std::vector<int>& itemIds, bool showNum = false);
  /// Items, then heroes, then beasts. `onClickList` is for a tap beside them.
  void Init(const rewardsInfo& rewards, bool showNum = true, Action onClickList = {});
  void Clear();

  /// A piece of equipment shows its own values, not those of its kind.
  static void ShowRewardTip(const ClientItemData& reward);

  Node ItemGList() const { return ui[flow_ == Flow::Horizontal ? "itemListHorizontal" : "itemListVertical"]; }

 private:
  void OnInit() override;

  Flow flow_ = Flow::Horizontal;
  std::vector<ClientItemData> shown_;
  Action onClickList_;
};

}  // namespace vextor
