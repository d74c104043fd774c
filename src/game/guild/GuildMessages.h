// The messages of guild.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/RewardRecords.h"
#include "game/guild/GuildEnums.h"
#include "game/guild/GuildRecords.h"

namespace vextor {

struct GameMessage_CGGuildInfo {
  static constexpr GameMessageDefine messageId{1203};
  Optional<1, int32_t> version;
  Undeclared undeclared;
};

struct GameMessage_GCGuildInfoRET {
  static constexpr GameMessageDefine messageId{1204};
  Optional<1, int32_t> result;
  Optional<3, guildInfo> guildinfo;
  Undeclared undeclared;
};

struct GameMessage_CGGuildList {
  static constexpr GameMessageDefine messageId{1205};
  Optional<1, int32_t> page;
  Undeclared undeclared;
};

struct GameMessage_GCGuildListRET {
  static constexpr GameMessageDefine messageId{1206};
  Optional<1, int32_t> result;
  Optional<2, int32_t> page;
  Repeated<3, guildInfo> guildinfo;
  Undeclared undeclared;
};

struct GameMessage_CGApplyGuild {
  static constexpr GameMessageDefine messageId{1207};
  Optional<1, int64_t> guid;
  Optional<2, int32_t> cancel;
  Optional<3, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_GCApplyGuildRET {
  static constexpr GameMessageDefine messageId{1208};
  Optional<1, int32_t> result;
  Optional<2, guildInfo> guildinfo;
  Undeclared undeclared;
};

struct GameMessage_CGCreateGuild {
  static constexpr GameMessageDefine messageId{1209};
  Optional<1, std::string> name;
  Optional<2, int32_t> icon;
  Optional<3, std::string> declaration;
  Undeclared undeclared;
};

struct GameMessage_GCCreateGuildRET {
  static constexpr GameMessageDefine messageId{1210};
  Optional<1, int32_t> result;
  Optional<2, guildInfo> guildinfo;
  Undeclared undeclared;
};

struct GameMessage_CGGuildNotify {
  static constexpr GameMessageDefine messageId{1211};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCGuildNotifyRET {
  static constexpr GameMessageDefine messageId{1212};
  Optional<1, int32_t> result;
  Optional<2, guildInfo> guildinfo;
  Undeclared undeclared;
};

struct GameMessage_CGSearchGuild {
  static constexpr GameMessageDefine messageId{1213};
  Optional<1, int64_t> guid;
  Optional<2, std::string> name;
  Undeclared undeclared;
};

struct GameMessage_GCSearchGuildRET {
  static constexpr GameMessageDefine messageId{1214};
  Optional<1, int32_t> result;
  Repeated<2, guildInfo> guildinfo;
  Undeclared undeclared;
};

struct GameMessage_CGLeaveGuild {
  static constexpr GameMessageDefine messageId{1215};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCLeaveGuildRET {
  static constexpr GameMessageDefine messageId{1216};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGGuildMemberList {
  static constexpr GameMessageDefine messageId{1217};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCGuildMemberListRET {
  static constexpr GameMessageDefine messageId{1218};
  Optional<1, int32_t> result;
  Repeated<3, guildmemberInfo> memberinfo;
  Undeclared undeclared;
};

struct GameMessage_CGSetGuildMemberBanSpeak {
  static constexpr GameMessageDefine messageId{1219};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> ban;
  Undeclared undeclared;
};

struct GameMessage_GCSetGuildMemberBanSpeakRET {
  static constexpr GameMessageDefine messageId{1220};
  Optional<1, int32_t> result;
  Optional<2, int64_t> playerguid;
  Optional<3, int64_t> unBanSpeakTime;
  Undeclared undeclared;
};

struct GameMessage_CGSetGuildInfo {
  static constexpr GameMessageDefine messageId{1275};
  Optional<1, guildInfo> guildinfo;
  Undeclared undeclared;
};

struct GameMessage_GCSetGuildInfoRET {
  static constexpr GameMessageDefine messageId{1276};
  Optional<1, int32_t> result;
  Optional<2, guildInfo> guildinfo;
  Optional<3, int32_t> namechanged;
  Undeclared undeclared;
};

struct GameMessage_CGSetGuildRole {
  static constexpr GameMessageDefine messageId{1277};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> role;
  Undeclared undeclared;
};

struct GameMessage_GCSetGuildRoleRET {
  static constexpr GameMessageDefine messageId{1278};
  Optional<1, int32_t> result;
  Optional<2, int64_t> playerguid;
  Optional<3, int32_t> role;
  Undeclared undeclared;
};

struct GameMessage_CGGuildCheckIn {
  static constexpr GameMessageDefine messageId{1279};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCGuildCheckInRET {
  static constexpr GameMessageDefine messageId{1280};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGGetGuildChest {
  static constexpr GameMessageDefine messageId{1281};
  Optional<1, int32_t> type;
  Optional<2, int32_t> chestid;
  Optional<3, int64_t> guid;
  Optional<4, int32_t> isdelete;
  Undeclared undeclared;
};

struct GameMessage_GCGetGuildChestRET {
  static constexpr GameMessageDefine messageId{1282};
  Optional<1, int32_t> result;
  Optional<2, int32_t> type;
  Optional<3, int32_t> chestid;
  Optional<4, rewardsdata> rewards;
  Optional<5, int64_t> guid;
  Undeclared undeclared;
};

struct GameMessage_CGRequireGuildRank {
  static constexpr GameMessageDefine messageId{1283};
  Optional<1, int64_t> guildguid;
  Optional<2, int32_t> start;
  Optional<3, int32_t> end;
  Optional<4, bool> needselfrank;
  Undeclared undeclared;
};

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

struct GameMessage_GCRequireGuildRankRET {
  static constexpr GameMessageDefine messageId{1284};
  Optional<1, int32_t> result;
  Repeated<2, GuildRankInfo> ranklist;
  Optional<3, int32_t> selfrank;
  Undeclared undeclared;
};

struct GameMessage_CGGetGuildHistory {
  static constexpr GameMessageDefine messageId{1285};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCGetGuildHistoryRET {
  static constexpr GameMessageDefine messageId{1286};
  Optional<1, int32_t> result;
  Repeated<2, guildHistory> history;
  Repeated<3, guildChest> guildchest;
  Undeclared undeclared;
};

struct GameMessage_CGGuildHistoryNotify {
  static constexpr GameMessageDefine messageId{1287};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCGuildHistoryNotifyRET {
  static constexpr GameMessageDefine messageId{1288};
  Optional<1, int32_t> result;
  Optional<2, guildHistory> history;
  Optional<3, guildChest> guildchest;
  Undeclared undeclared;
};

struct GameMessage_CGGuildApproveApply {
  static constexpr GameMessageDefine messageId{1291};
  Optional<1, int64_t> playerguid;
  Optional<2, int32_t> agree;
  Undeclared undeclared;
};

struct GameMessage_GCGuildApproveApplyRET {
  static constexpr GameMessageDefine messageId{1292};
  Optional<1, int32_t> result;
  Optional<2, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_CGGuildInfoPush {
  static constexpr GameMessageDefine messageId{1293};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCGuildInfoPushRET {
  static constexpr GameMessageDefine messageId{1294};
  Optional<1, int32_t> result;
  Optional<2, int32_t> type;
  Optional<3, int32_t> role;
  Optional<4, guildInfo> guildinfo;
  Undeclared undeclared;
};

struct GameMessage_CGGuildMemberInfoPush {
  static constexpr GameMessageDefine messageId{1863};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_CGGuildMemberInfoPushRET {
  static constexpr GameMessageDefine messageId{1864};
  Repeated<1, guildmemberInfo> memberinfo;
  Undeclared undeclared;
};

MessageFamily GuildMessages();

}  // namespace vextor
