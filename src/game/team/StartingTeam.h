// The team that a window begins with, and the teams that the device remembers for each kind of battle.
#pragma once

#include "game/team/TeamDraft.h"

namespace vextor {

/// The stored team of that tag, or else team one's members under it. Empty for a player who has neither.
TeamDraft StoredTeam(TeamTag tag);

/// The same, unless a team has been saved under the key. It has a leader and a beast if the player owns any.
TeamDraft LocalDefaultTeam(TeamTag tag, std::optional<int> saveKey = {});

/// By slot; a unit that is gone, or that stands in it a second time, reads as 0. Empty if nothing has been saved.
std::vector<int64_t> GetLocalTeam(const std::string& key);

/// Slots that are not the player's own, as in a room, keep whom the player had there before.
void UpDataLocalTeam(int saveKey, const TeamDraft& team);

}  // namespace vextor
