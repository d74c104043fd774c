// What the secret area's events carry.
#pragma once

#include "game/secretarea/SecretAreaRecords.h"

namespace vextor {

/// Of OnSelectRoadRET.
struct SecretSelectRoad {
  int select = 0;  ///< the road that has been chosen
};

/// Of OnSecretAreaRefreshShopRET.
struct SecretAreaShopInfoArgs {
  SecretAreaShopInfo shopinfo;
};

}  // namespace vextor
