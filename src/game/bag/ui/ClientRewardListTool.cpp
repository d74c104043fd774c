#include "game/bag/ui/ClientRewardListTool.h"

#include "game/activity/ActivityMessages.h"
#include "game/bag/BagEnums.h"
#include "game/bag/ItemRecords.h"
#include "game/bag/ItemTips.h"

namespace vextor {
namespace {

std::string IconItemFor(const ClientItemData& view) {
  return std::string(IconBase::GetResource(view.Record<HeroInfo>() ? ITEM_TYPE_HERO_CARD : view.GetItemType()));
}

}  // namespace

IconBase* ClientRewardListTool::GetShowOneItem(BoxShowItem item, const Node& list, Tap tap) {
  const ClientItemData view = ViewOf(item);
  IconBase* icon = AddIcon(list, view, {.shownum = item.showNum != 0, .usetip = tap == Tap::SuitableTip});
  if (icon && tap == Tap::ItemTip) {
    icon->ui.Click([view] { ShowItemTip(view); });
  }
  return icon;
}

void ClientRewardListTool::ShowCardOrItemTip(BoxShowItem item) {
  const ClientItemData view = ViewOf(item);
  if (view.GetItemType() == ITEM_TYPE_HERO_CARD) return ShowHeroAndCardTip(view);
  ShowItemTip(view);
}

ClientItemData ClientRewardListTool::ViewOf(BoxShowItem item) {
  return ClientItemData(ItemBriefInfo::Create(item.showItem, item.showNum));
}

ClientItemData ClientRewardListTool::ViewOf(const itemInfo& item) {
  ItemBriefInfo info = ItemBriefInfo::Create(item.id, item.nums);
  if (item.equip->id != 0) info.itemId = item.equip->id;
  return info.type == ITEM_TYPE_EQUIPMENT && item.equip.Has() ? ClientItemData(info, *item.equip)
                                                              : ClientItemData(info);
}

ClientItemData ClientRewardListTool::ViewOf(const HeroInfo& hero) {
  return {ItemBriefInfo::Create(hero.config_id, 1), hero};
}

ClientItemData ClientRewardListTool::ViewOf(const GodBeastInfo& beast) {
  ItemBriefInfo info = ItemBriefInfo::Create(beast.config_id, 1);
  info.type = ITEM_TYPE_GODBEAST_CARD;
  return {info, beast};
}

ClientItemData ClientRewardListTool::ViewOf(const activityReward& reward) {
  return ViewOf(BoxShowItem{reward.rewardid, reward.rewardnum});
}

ClientItemData ClientRewardListTool::ViewOf(const IdNum& item) { return ViewOf(BoxShowItem{item.id, item.num}); }

IconBase* ClientRewardListTool::AddIcon(const Node& list, const ClientItemData& view, IconStyle style) {
  auto* icon = list.Add(IconItemFor(view)).Is<IconBase>();
  if (icon) icon->Init(view, style);
  return icon;
}

void ClientRewardListTool::AddIcons(const Node& list, const std::vector<ClientItemData>& views, IconStyle style) {
  constexpr size_t madeAtOnce = 100;
  if (views.size() <= madeAtOnce || list.Count() > 0) {
    for (const ClientItemData& view : views) AddIcon(list, view, style);
    return;
  }
  const auto kept = std::make_shared<const std::vector<ClientItemData>>(views);
  const auto draw = [kept, style](int index, Node row) {
    if (auto* icon = row.Is<IconBase>()) icon->Init((*kept)[index], style);
  };
  list.VirtualRows(kept->size(), draw, [kept](int index) { return IconItemFor((*kept)[index]); });
}

}  // namespace vextor
