// Finding, joining and running a guild.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/guild/GuildEnums.h"
#include "game/guild/GuildRecords.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

/// Asks for the player's guild. It is sent empty.
struct GameMessage_CGGuildInfo {
  static constexpr GameMessageDefine messageId{1203};
  Optional<1, int32_t> version;
  Undeclared undeclared;
};

/// The player's guild.
struct GameMessage_GCGuildInfoRET {
  static constexpr int32_t inNoGuild = 2114;  ///< as `result`: an answer, not a failure
  static constexpr GameMessageDefine messageId{1204};
  Optional<1, int32_t> result;
  Optional<3, guildInfo> guildinfo;
  Undeclared undeclared;
};

/// Never sent: changes of membership come unasked.
struct GameMessage_CGGuildInfoPush {
  static constexpr GameMessageDefine messageId{1293};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The player's membership has changed.
struct GameMessage_GCGuildInfoPushRET {
  static constexpr GameMessageDefine messageId{1294};
  Optional<1, int32_t> result;
  Optional<2, int32_t> type;  // 1 or 4 no longer a member, 2 new role, 3 admitted
  Optional<3, int32_t> role;
  Optional<4, guildInfo> guildinfo;  // if present, replaces the guild held
  Undeclared undeclared;
};

/// The daily check-in.
struct GameMessage_CGGuildCheckIn {
  static constexpr GameMessageDefine messageId{1279};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Its reward.
struct GameMessage_GCGuildCheckInRET {
  static constexpr GameMessageDefine messageId{1280};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

// Finding, founding and leaving

/// Asks for ten guilds.
struct GameMessage_CGGuildList {
  static constexpr GameMessageDefine messageId{1205};
  Optional<1, int32_t> page;  // from 1
  Undeclared undeclared;
};

/// One page of guilds.
struct GameMessage_GCGuildListRET {
  static constexpr GameMessageDefine messageId{1206};
  Optional<1, int32_t> result;
  Optional<2, int32_t> page;
  Repeated<3, guildInfo> guildinfo;
  Undeclared undeclared;
};

/// Searches by number or name.
struct GameMessage_CGSearchGuild {
  static constexpr GameMessageDefine messageId{1213};
  Optional<1, int64_t> guid;  // the typed text as a number; 0 if it is none
  Optional<2, std::string> name;
  Undeclared undeclared;
};

/// The guilds found.
struct GameMessage_GCSearchGuildRET {
  static constexpr GameMessageDefine messageId{1214};
  Optional<1, int32_t> result;
  Repeated<2, guildInfo> guildinfo;
  Undeclared undeclared;
};

/// Applies to a guild, or to a player's guild, or with three zeros to any.
struct GameMessage_CGApplyGuild {
  static constexpr GameMessageDefine messageId{1207};
  Optional<1, int64_t> guid;
  Optional<2, int32_t> cancel;  // 1 withdraws the application
  Optional<3, int64_t> playerguid;
  Undeclared undeclared;
};

/// What became of the application.
struct GameMessage_GCApplyGuildRET {
  static constexpr GameMessageDefine messageId{1208};
  Optional<1, int32_t> result;  // 0 joined, 2103 waiting, 2121 withdrawn
  Optional<2, guildInfo> guildinfo;
  Undeclared undeclared;
};

/// Founds a guild, at a cost.
struct GameMessage_CGCreateGuild {
  static constexpr GameMessageDefine messageId{1209};
  static constexpr bool spends = true;
  Optional<1, std::string> name;
  Optional<2, int32_t> icon;  // a GuildIconDataTable row
  Optional<3, std::string> declaration;
  Undeclared undeclared;
};

/// The new guild.
struct GameMessage_GCCreateGuildRET {
  static constexpr GameMessageDefine messageId{1210};
  Optional<1, int32_t> result;
  Optional<2, guildInfo> guildinfo;
  Undeclared undeclared;
};

/// Leaves the guild.
struct GameMessage_CGLeaveGuild {
  static constexpr GameMessageDefine messageId{1215};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Whether the player is out.
struct GameMessage_GCLeaveGuildRET {
  static constexpr GameMessageDefine messageId{1216};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

// Members and officers

/// Asks for members and applicants.
struct GameMessage_CGGuildMemberList {
  static constexpr GameMessageDefine messageId{1217};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// All members and applicants, told apart by role.
struct GameMessage_GCGuildMemberListRET {
  static constexpr GameMessageDefine messageId{1218};
  Optional<1, int32_t> result;
  Repeated<3, guildmemberInfo> memberinfo;
  Undeclared undeclared;
};

/// Never sent: changed members come unasked.
struct GameMessage_CGGuildMemberInfoPush {
  static constexpr GameMessageDefine messageId{1863};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Members who have changed or joined. It comes from the server, despite its name.
struct GameMessage_CGGuildMemberInfoPushRET {
  static constexpr GameMessageDefine messageId{1864};
  Repeated<1, guildmemberInfo> memberinfo;
  Undeclared undeclared;
};

/// Decides on an application.
struct GameMessage_CGGuildApproveApply {
  static constexpr GameMessageDefine messageId{1291};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> agree;  // 1 admit, 0 refuse, 2 refuse everybody
  Undeclared undeclared;
};

/// The applicant decided on, who leaves the list even after an error.
struct GameMessage_GCGuildApproveApplyRET {
  static constexpr GameMessageDefine messageId{1292};
  Optional<1, int32_t> result;
  Optional<2, int64_t> playerguid;
  Undeclared undeclared;
};

/// Appoints or removes a member, hands the presidency over, or claims it from an absent president.
struct GameMessage_CGSetGuildRole {
  static constexpr GameMessageDefine messageId{1277};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> role;  // -1 removes
  Undeclared undeclared;
};

/// The member's new role.
struct GameMessage_GCSetGuildRoleRET {
  static constexpr GameMessageDefine messageId{1278};
  Optional<1, int32_t> result;
  Optional<2, int64_t> playerguid;
  Optional<3, int32_t> role;  // -1: removed
  Undeclared undeclared;
};

/// Mutes a member in the guild's chat.
struct GameMessage_CGSetGuildMemberBanSpeak {
  static constexpr GameMessageDefine messageId{1219};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> ban;  // 1 mutes, 0 lifts it
  Undeclared undeclared;
};

/// Until when the member is muted; 0 if no longer.
struct GameMessage_GCSetGuildMemberBanSpeakRET {
  static constexpr GameMessageDefine messageId{1220};
  Optional<1, int32_t> result;
  Optional<2, int64_t> playerguid;
  Optional<3, int64_t> unBanSpeakTime;
  Undeclared undeclared;
};

/// Changes those settings of the guild that are present.
struct GameMessage_CGSetGuildInfo {
  static constexpr GameMessageDefine messageId{1275};
  static constexpr auto spendsIf = [](const auto& asked) { return asked.guildinfo->name.Has(); };
  Optional<1, guildInfo> guildinfo;
  Undeclared undeclared;
};

/// The guild afterwards.
struct GameMessage_GCSetGuildInfoRET {
  static constexpr GameMessageDefine messageId{1276};
  Optional<1, int32_t> result;
  Optional<2, guildInfo> guildinfo;
  Optional<3, int32_t> namechanged;
  Undeclared undeclared;
};

// History

/// Asks for the guild's history. Only scripts send it.
struct GameMessage_CGGetGuildHistory {
  static constexpr GameMessageDefine messageId{1285};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The whole history.
struct GameMessage_GCGetGuildHistoryRET {
  static constexpr GameMessageDefine messageId{1286};
  Optional<1, int32_t> result;
  Repeated<2, guildHistory> history;
  Repeated<3, guildChest> guildchest;
  Undeclared undeclared;
};

/// Never sent: new events come unasked.
struct GameMessage_CGGuildHistoryNotify {
  static constexpr GameMessageDefine messageId{1287};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// A new event, which becomes a line of the guild's chat unless its type is 0.
struct GameMessage_GCGuildHistoryNotifyRET {
  static constexpr GameMessageDefine messageId{1288};
  Optional<1, int32_t> result;
  Optional<2, guildHistory> history;
  Optional<3, guildChest> guildchest;
  Undeclared undeclared;
};

// Known to the server, not used by the client

/// Asks for news of the guild.
struct GameMessage_CGGuildNotify {
  static constexpr GameMessageDefine messageId{1211};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// News of the guild.
struct GameMessage_GCGuildNotifyRET {
  static constexpr GameMessageDefine messageId{1212};
  Optional<1, int32_t> result;
  Optional<2, guildInfo> guildinfo;
  Undeclared undeclared;
};

/// Opens a guild chest.
struct GameMessage_CGGetGuildChest {
  static constexpr GameMessageDefine messageId{1281};
  Optional<1, int32_t> type;
  Optional<2, int32_t> chestid;
  Optional<3, int64_t> guid;
  Optional<4, int32_t> isdelete;
  Undeclared undeclared;
};

/// What the chest held.
struct GameMessage_GCGetGuildChestRET {
  static constexpr GameMessageDefine messageId{1282};
  Optional<1, int32_t> result;
  Optional<2, int32_t> type;
  Optional<3, int32_t> chestid;
  Optional<4, rewardsdata> rewards;
  Optional<5, int64_t> guid;
  Undeclared undeclared;
};

/// A ranked guild.
struct GuildRankInfo {
  Optional<1, int32_t> rank;
  Optional<2, int64_t> guildguid;
  Optional<3, int32_t> score;
  Optional<4, std::string> name;
  Optional<5, int32_t> portrait;
  Optional<6, int32_t> member;
  Optional<7, int32_t> membermax;
  Undeclared undeclared;
};

/// Asks for a page of the guilds' ranking.
struct GameMessage_CGRequireGuildRank {
  static constexpr GameMessageDefine messageId{1283};
  Optional<1, int64_t> guildguid;
  Optional<2, int32_t> start;
  Optional<3, int32_t> end;
  Optional<4, bool> needselfrank;
  Undeclared undeclared;
};

/// That page, and the own guild's place.
struct GameMessage_GCRequireGuildRankRET {
  static constexpr GameMessageDefine messageId{1284};
  Optional<1, int32_t> result;
  Repeated<2, GuildRankInfo> ranklist;
  Optional<3, int32_t> selfrank;
  Undeclared undeclared;
};

MessageFamily GuildMessages();

}  // namespace vextor
