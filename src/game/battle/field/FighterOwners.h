// Whose a fighter is: several players may share a side.
#pragma once

#include <cstdint>
#include <optional>

namespace vextor {

struct BattleHeroInfo;

bool IsOwnFighter(const BattleHeroInfo& hero);

/// Whether it is the player's or a team mate's.
bool IsTeamFighter(const BattleHeroInfo& hero);

/// Who leads the team that the player has joined; none when the player leads or fights alone.
std::optional<int64_t> FollowedLeader();

}  // namespace vextor
