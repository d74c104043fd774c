// A guild's leader and members as players, and the orders in which members are listed.
#pragma once

#include "game/guild/GuildRecords.h"
#include "game/player/IPlayerInfo.h"

namespace vextor {

// Neither names its guild, so that no menu offers to apply to it.
PlayerCard GuildLeaderInfo(const guildInfo& guild);
PlayerCard GuildPlayerInfo(const guildmemberInfo& member);

/// Writes down who leads the guild.
void NameLeader(guildInfo& guild, const guildmemberInfo& leader);

/// Who has it leads the guild.
inline constexpr int highestGuildRole = 1;

enum class MemberColumn { Name, Level, Position };

/// Equals keep their order. Names are not sorted downwards: the list is turned round as it is.
void SortMembers(std::vector<guildmemberInfo>& members, MemberColumn column, bool ascending);

/// Each takes the place of its older record, or joins at the end.
void MergeMembers(std::vector<guildmemberInfo>& members, const std::vector<guildmemberInfo>& changed);

/// Whether a right over others, such as `kickout`, covers a member of that role.
inline bool RightReaches(int right, int role) { return right != 0 && role >= right; }

}  // namespace vextor
