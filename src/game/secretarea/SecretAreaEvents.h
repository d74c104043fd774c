// What the secret area's events carry.
#pragma once

#include "framework/event/MessageDefine.h"
#include "game/secretarea/RelicRecords.h"

namespace vextor {

/// The room server has refused to open the room's box or to let the party move on, or may not have heard of it.
inline constexpr MessageDefine OnSecretRoomRefused{1011};

/// Of OnSelectRoadRET.
struct SecretSelectRoad {
  int select = 0;  ///< the road that has been chosen
};

/// Of OnUpdateSecretAreaAllRecoverHero: three lists in step. Scripts also know them as `msg`, by their places in it.
struct HealedHeroesArgs {
  std::vector<int64_t> healheroguid;
  std::vector<int> healherohp, healheromaxhp;  ///< 0 unhurt, -1 dead
};

/// Of OnSecretAreaRefreshShopRET.
struct SecretAreaShopInfoArgs {
  SecretAreaShopInfo shopinfo;
};

/// Of OnSecretAreaBuyHalidomRET.
struct SecretAreaBuyHalidomArgs {
  int itemid = 0;                          ///< the battle item, if one was bought
  int newindex = 0;                        ///< its slot, from 1
  std::vector<HalidomProcessRes> process;  ///< the relic, if one was bought
};

}  // namespace vextor
