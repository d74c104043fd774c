#include "game/bag/ui/CommonItemList.h"

#include "framework/windows/UIManager.h"
#include "game/bag/BagEnums.h"
#include "game/bag/ItemTips.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/equipment/ui/EquipTipWindow.h"

namespace vextor {

void CommonItemList::OnInit() {
  for (const char* name : {"itemListHorizontal", "itemListVertical"}) {
    ui[name].Pick([this](int index) {
      if (const ClientItemData* reward = RowAt(shown_, index)) ShowRewardTip(*reward);
    });
    ui[name].Click([this] {
      if (const Action tapped = onClickList_) tapped();
    });
  }
}

void CommonItemList::SetLayoutType(Flow flow) {
  flow_ = flow;
  ui.Page("type", flow == Flow::Horizontal ? "Horizontal" : "Vertical");
}

void CommonItemList::Init(const std::vector<int>& itemIds, bool showNum) {
  Clear();
  shown_ = ClientRewardListTool::GetShowItemList(itemIds, ItemGList(), {.shownum = showNum});
}

void CommonItemList::Init(const rewardsInfo& rewards, bool showNum, Action onClickList) {
  onClickList_ = std::move(onClickList);
  Clear();
  const auto add = [this](const auto& ofOneKind) {
    std::ranges::move(ClientRewardListTool::GetShowItemList(ofOneKind), back_inserter(shown_));
  };
  add(rewards.items);
  add(rewards.heroes);
  add(rewards.godbeasts);
  ClientRewardListTool::AddIcons(ItemGList(), shown_, {.shownum = showNum});
}

void CommonItemList::Clear() {
  ItemGList().Clear();
  shown_.clear();
}

void CommonItemList::ShowRewardTip(const ClientItemData& reward) {
  if (reward.GetItemType() != ITEM_TYPE_EQUIPMENT) return ShowTip(reward);
  if (const auto* piece = reward.Record<equipInfo>()) {
    Windows().OpenEnforceWindow(EnforceWindowPage::EquipTipWindow,
                                EquipTipWindowArgs{.equip = std::make_shared<ServerEquipData>(*piece)});
  }
}

}  // namespace vextor
