/*
 * Sends the requests for the player's units and strips repeated guids from a list. Each function
 * first lets a script take its place, and goes on only if none does.
 */
#include "game/unit/UnitRequests.h"

#include <set>

#include "framework/network/Send.h"
#include "game/hero/HeroMessages.h"
#include "game/player/MirrorOverride.h"
#include "game/player/ServerPlayerData.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {

std::vector<int64_t> CheckRepetitionGUID(const std::vector<int64_t>& guids) {
  if (auto answer = OverriddenOnMirror<CheckRepetitionGUID>(guids)) return *answer;
  std::set<int64_t> seen;
  std::vector<int64_t> once;
  for (const int64_t guid : guids) {
    // The insert succeeds only for a guid not seen before, so {5, 3, 5, 8, 3} becomes {5, 3, 8} in
    // the order of first appearance.
    if (seen.insert(guid).second) once.push_back(guid);
  }
  return once;
}

void RequireHeroData() {
  if (Overridden<"ServerHeroData.RequireData">(&Mirror<ServerHeroData>())) return;
  Send(GameMessage_CGFetchHeroInventory{.playerguid = Mirror<ServerPlayerData>().guid()});
}

void RequireCollectData() {
  if (!Overridden<"ServerHeroData.RequireCollectData">(&Mirror<ServerHeroData>()))
    Send(GameMessage_CGFectchHeroCollection{});
}

}  // namespace vextor
