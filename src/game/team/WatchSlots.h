// The places from which heroes watch a fight of the experience instance, and gain from it.
#pragma once

#include <vector>

namespace vextor {

struct ActivityInstanceBuyTime;

enum class ExpStatus { None, EmptyOpen, AbleOpen, LevelClosed, ResourcesClosed };

struct ExpHeroPosInfo {
  int index = 0;  ///< the server's number for it, from 1
  ExpStatus status = ExpStatus::None;
  int needlevel = 0;            ///< of the player, while it is LevelClosed
  int itemid = 0, itemnum = 0;  ///< its price
};

/// Of OnRefreshFollowPosInfo.
struct RefreshFollowPosInfoArgs {
  std::vector<ExpHeroPosInfo> ExpHeroInfos;
};

/// In the order in which they are shown: those that have been bought come first.
std::vector<ExpHeroPosInfo> WatchSlotsOf(const std::vector<ActivityInstanceBuyTime>& buyinfo);

/// A tap on a closed place: opens it, offers it for sale, or tells from which level on it opens.
void OpenWatchSlot(const ExpHeroPosInfo& slot);

}  // namespace vextor
