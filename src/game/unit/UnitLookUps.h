// Further functions of the hero mirror, as scripts know and replace them. Each has its places in the client.
#pragma once

#include "game/unit/ServerHeroData.h"

namespace vextor {

// None for what the player does not have.
std::optional<LeaderInfo> GetLeaderInfoByGuid(int64_t guid);
std::optional<HeroInfo> GetNormalHeroInfoByGuid(int64_t guid);
std::optional<GodBeastInfo> GetGodBeastInfoByGuid(int64_t guid);
GodBeastPtr GetGodBeastByGuid(int64_t guid);

std::vector<LeaderPtr> GetLeaderHeroNotBaseList();
/// An `index` that the list does not have changes nothing.
void SetLeaderHeroNotBaseByIndex(int index, const LeaderPtr& leader);

void RemoveNormalHeroList(const std::vector<HeroPtr>& heroes);

}  // namespace vextor
