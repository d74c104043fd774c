// The requests about guilds and their duties.
#pragma once

#include <variant>

#include "framework/network/Send.h"
#include "game/guild/GuildDutyMessages.h"
#include "game/guild/GuildMessages.h"

namespace vextor {

inline void SendMsgAskGuildInfo() { Send(GameMessage_CGGuildInfo{}); }
inline void SendMsgAskGuildMemberList() { Send(GameMessage_CGGuildMemberList{}); }
inline void SendMsgAskGuildHistroy() { Send(GameMessage_CGGetGuildHistory{}); }
inline void SendMsgAskGuildCheckIn() { Send(GameMessage_CGGuildCheckIn{}); }

// Finding, founding and leaving.

inline void SendMsgAskGuildListInfo(int page) { Send(GameMessage_CGGuildList{.page = page}); }
inline void SendMsgAskSearchGuild(int64_t guid, const std::string& name) {
  Send(GameMessage_CGSearchGuild{.guid = guid, .name = name});
}
void SendMsgAskCreateGuild(const std::string& name, const std::string& declaration, int icon);

/// To a guild, to a player's guild, or with both 0 to any.
inline void SendMsgAskApplyGuild(int64_t guild, int64_t player, bool cancel) {
  Send(GameMessage_CGApplyGuild{.guid = guild, .cancel = cancel ? 1 : 0, .playerguid = player});
}
inline void SendMsgAskLeaveGuild() { Send(GameMessage_CGLeaveGuild{}); }

// The officers'. The first two note in the mirror what was asked for, since their replies do not say.

void SendMsgAskSetGuild(const guildInfo& changes);
void SendMsgAskApproveApplyGuild(int64_t player, int agree);  ///< a GuildApproval
inline void SendMsgAskSetGuildRole(int64_t player, int role) {
  Send(GameMessage_CGSetGuildRole{.playerguid = player, .role = role});
}
inline void SendMsgAskGuildBanSpeak(int64_t player, bool cancel) {
  Send(GameMessage_CGSetGuildMemberBanSpeak{.playerguid = player, .ban = cancel ? 0 : 1});
}

// The duty.

inline void SendRequireGuildDutyInfo() { Send(GameMessage_CGGuildDutyInfo{}); }
inline void RequireGuildDutyPlanRefresh(int plan) { Send(GameMessage_CGGuildDutyPlanRefresh{.plan = plan}); }
inline void RequireGuildGetDutyReward(GetGuildDutyRewardType type, int param) {
  Send(GameMessage_CGGuildGetDutyReward{.type = type, .param = param});
}

struct DonatedHeroes {
  std::vector<int64_t> guids;
};
struct DonatedEquips {
  std::vector<int64_t> guids;
};
struct DonatedItems {
  std::vector<itemInfo> items;
};
using Donation = std::variant<DonatedHeroes, DonatedEquips, DonatedItems>;

void RequireGuildDonate(int missionId, const Donation& donation);

}  // namespace vextor
