// Rewards, costs and contents come in many shapes. Here each becomes a ClientItemData, and an icon in a list.
//
//   ClientRewardListTool::GetShowItemList(reward.items, ui["Rewards"].Clear(), {.shownum = true, .usetip = true});
#pragma once

#include <ranges>

#include "framework/tables/BoxShowItem.h"
#include "game/bag/ClientItemData.h"
#include "game/bag/ui/IconBase.h"

namespace vextor {

struct IdNum;
struct activityReward;
struct itemInfo;

/// Icons are added after what the list holds; without a list there are only the views.
class ClientRewardListTool {
 public:
  static constexpr size_t mostShown = 1000;  ///< of each kind

  /// For a list of anything that has a ViewOf. IdNums always show their amount, and never a tip.
  template <class Reward>
  static std::vector<ClientItemData> GetShowItemList(const std::vector<Reward>& rewards, const Node& list = {},
                                                     IconStyle style = {}) {
    if constexpr (std::is_same_v<Reward, IdNum>) style = {.shownum = true};
    std::vector<ClientItemData> views;
    for (const Reward& reward : rewards | std::views::take(mostShown)) views.push_back(ViewOf(reward));
    AddIcons(list, views, style);
    return views;
  }

  /// Of more than a hundred, an empty list makes only the icons in view.
  static void AddIcons(const Node& list, const std::vector<ClientItemData>& views, IconStyle style);

  /// What a tap on a single icon opens.
  enum class Tap { Nothing, SuitableTip, ItemTip };

  /// One icon, which shows its amount unless that is 0. Null when the list has not made an icon.
  static IconBase* GetShowOneItem(BoxShowItem item, const Node& list, Tap tap = Tap::Nothing);

  /// The tip of a hero's card; of anything else the plain one.
  static void ShowCardOrItemTip(BoxShowItem item);

  static ClientItemData ViewOf(int itemId) { return ViewOf(BoxShowItem{itemId, 0}); }
  static ClientItemData ViewOf(BoxShowItem item);
  static ClientItemData ViewOf(const itemInfo& item);
  static ClientItemData ViewOf(const HeroInfo& hero);
  static ClientItemData ViewOf(const GodBeastInfo& beast);
  static ClientItemData ViewOf(const activityReward& reward);
  static ClientItemData ViewOf(const IdNum& item);

 private:
  static IconBase* AddIcon(const Node& list, const ClientItemData& view, IconStyle style);
};

}  // namespace vextor
