// The places from which heroes watch a fight of the experience instance, as the onlookers' events tell of them.
#pragma once

#include "game/instance/InstanceMessages.h"

namespace vextor {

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

/// Of OnGetActivityInstanceExpRET.
struct ActivityInstanceExpArg {
  std::vector<ActivityInstanceBuyTime> buyinfo;
};

}  // namespace vextor
