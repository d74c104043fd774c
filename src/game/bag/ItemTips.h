// Opens the popups that explain an item, celebrate a reward or preview a box.
#pragma once

#include "engine/Signal.h"
#include "framework/tables/BoxShowItem.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

class ClientItemData;

/// The tip that suits the item: that of heroes, of beasts, of skins, or else the plain one.
void ShowTip(const ClientItemData& item);
void ShowItemTip(const ClientItemData& item);
void ShowFashionTip(const ClientItemData& skin);
void ShowHeroAndCardTip(const ClientItemData& hero);
void ShowEquipTip(const ClientItemData& piece);
void ShowGodBeastTip(const ClientItemData& beast);

struct RewardWarningWindowArgs {
  rewardsInfo rewards;
  Action endEvent;  ///< once, when the player has closed the popup
};

/// Shows the `normal` part. Without one nothing opens, and `endEvent` never runs.
void ShowRewardWarning(const rewardsdata& reward, Action endEvent = {});

struct BoxWarningWindowArgs {
  int boxId = 0;      ///< a DropBoxTableData; 0 shows `rewardList`
  std::string words;  ///< above the items
  bool useDoubleList = false;
  std::vector<BoxShowItem> rewardList;
};

void ShowBoxReward(int dropId);

/// A banner which says that the item is short.
void ShowMaterialNotEnough(int itemId);

}  // namespace vextor
