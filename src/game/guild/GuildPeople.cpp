#include "game/guild/GuildPeople.h"

#include <algorithm>

#include "framework/tables/NameOrder.h"
#include "game/friend/FriendEnums.h"

namespace vextor {

PlayerCard GuildLeaderInfo(const guildInfo& guild) {
  return {guild.leader,       guild.leader_guid,  guild.leader_portrait, guild.leader_portraitframe,
          guild.leader_level, guild.leader_status};
}

PlayerCard GuildPlayerInfo(const guildmemberInfo& member) {
  const int status = member.last_logout_time == 0 ? PLAYER_ONLINE : PLAYER_OFFLINE;
  return {member.name, member.guid, member.portrait, member.portraitframe, member.level, status};
}

void NameLeader(guildInfo& guild, const guildmemberInfo& leader) {
  guild.leader = *leader.name;
  guild.leader_guid = *leader.guid;
  guild.leader_portrait = *leader.portrait;
  guild.leader_portraitframe = *leader.portraitframe;
  guild.leader_level = *leader.level;
  guild.leader_status = GuildPlayerInfo(leader).status;
}

void SortMembers(std::vector<guildmemberInfo>& members, MemberColumn column, bool ascending) {
  if (column != MemberColumn::Name) {
    std::ranges::stable_sort(members, {}, [=](const guildmemberInfo& member) {
      const int key = column == MemberColumn::Level ? *member.level : *member.role;
      return ascending ? key : ~key;
    });
  } else if (ascending) {
    std::ranges::stable_sort(members, {}, [](const guildmemberInfo& member) { return NameSortKey(*member.name); });
  } else {
    std::ranges::reverse(members);
  }
}

void MergeMembers(std::vector<guildmemberInfo>& members, const std::vector<guildmemberInfo>& changed) {
  for (const guildmemberInfo& member : changed) {
    const auto known = std::ranges::find(members, *member.guid, &guildmemberInfo::guid);
    (known == members.end() ? members.emplace_back() : *known) = member;
  }
}

}  // namespace vextor
