// The messages of guild.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/bag/RewardRecords.h"
#include "game/equipment/EquipmentRecords.h"
#include "game/guild/GuildEnums.h"
#include "game/hero/HeroRecords.h"
#include "game/story/StoryEnums.h"

namespace vextor {

struct GameMessage_CGGuildDutyInfo {
  static constexpr GameMessageDefine messageId{1929};
  Optional<1, int32_t> version;
  Undeclared undeclared;
};

struct GuildSecretDutyInfo {
  Optional<1, int64_t> guid;
  Optional<2, int64_t> guild_guid;
  Optional<3, int32_t> cfgid;
  Optional<4, int32_t> sn;
  Optional<5, int32_t> status;
  Optional<6, int32_t> progress;
  Repeated<7, int32_t> subprogress;
  Repeated<8, int32_t> subcomplete;
  Repeated<9, int32_t> clues;
  Repeated<10, int32_t> clueparams;
  Repeated<11, int32_t> icons;
  Repeated<12, int32_t> dialogs;
  Optional<13, int64_t> last_refreshtime;
  Optional<14, int32_t> last_reward;
  Optional<15, std::string> last_subrewards;
  Optional<16, int32_t> plan_refresh;
  Optional<17, int64_t> today_time;
  Undeclared undeclared;
};

struct GuildPersonalMissionData {
  Optional<1, int32_t> missionid;
  Optional<2, int32_t> classify;
  Optional<3, int32_t> missiontimes;
  Optional<4, int32_t> gotmissionrewards;
  Undeclared undeclared;
};

struct GuildPersonalDutyInfo {
  Optional<1, int64_t> guid;
  Repeated<2, GuildPersonalMissionData> missions;
  Optional<3, BoxStatus> secretrewardboxstate;
  Repeated<4, BoxStatus> subrewardboxstates;
  Repeated<5, int32_t> previous_rewards;
  Undeclared undeclared;
};

struct GameMessage_GCGuildDutyInfoRET {
  static constexpr GameMessageDefine messageId{1930};
  Optional<1, int32_t> result;
  Optional<2, GuildSecretDutyInfo> secretdutyinfo;
  Optional<3, GuildPersonalDutyInfo> personaldutyinfo;
  Undeclared undeclared;
};

struct GameMessage_CGPushGuildDutyInfo {
  static constexpr GameMessageDefine messageId{1931};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCPushGuildDutyInfoRET {
  static constexpr GameMessageDefine messageId{1932};
  Optional<1, int32_t> result;
  Optional<2, GuildSecretDutyInfo> secretdutyinfo;
  Optional<3, GuildPersonalDutyInfo> personaldutyinfo;
  Undeclared undeclared;
};

struct GameMessage_CGGuildGetDutyReward {
  static constexpr GameMessageDefine messageId{1933};
  Optional<1, GetGuildDutyRewardType, GetGuildDutyRewardType_Previous> type;
  Optional<2, int32_t> param;
  Undeclared undeclared;
};

struct GameMessage_GCGuildGetDutyRewardRET {
  static constexpr GameMessageDefine messageId{1934};
  Optional<1, int32_t> result;
  Optional<2, GetGuildDutyRewardType, GetGuildDutyRewardType_Previous> type;
  Optional<3, int32_t> param;
  Optional<4, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGGuildDutyPlanRefresh {
  static constexpr GameMessageDefine messageId{1935};
  Optional<1, int32_t> plan;
  Undeclared undeclared;
};

struct GameMessage_GCGuildDutyPlanRefreshRET {
  static constexpr GameMessageDefine messageId{1936};
  Optional<1, int32_t> result;
  Optional<2, int32_t> plan;
  Undeclared undeclared;
};

struct GameMessage_CGGuildDutyDataChangeNotify {
  static constexpr GameMessageDefine messageId{1937};
  Required<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCGuildDutyDataChangeNotifyRET {
  static constexpr GameMessageDefine messageId{1938};
  Optional<1, GuildDataChangeNotifyType> type;
  Optional<2, int64_t> player_guid;
  Optional<3, int32_t> param1;
  Optional<4, int32_t> param2;
  Optional<5, int32_t> param3;
  Undeclared undeclared;
};

struct GameMessage_CGPushGuildDutyPersonalMissionData {
  static constexpr GameMessageDefine messageId{1939};
  Required<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCPPushGuildDutyPersonalMissionDataRET {
  static constexpr GameMessageDefine messageId{1940};
  Optional<1, GuildPersonalMissionData> missiondata;
  Undeclared undeclared;
};

struct GameMessage_CGDonate {
  static constexpr GameMessageDefine messageId{1945};
  Optional<1, DonateType, DONATE_HERO> type;
  Repeated<2, int64_t> feedheroes;
  Repeated<3, int64_t> feedequips;
  Repeated<4, itemInfo> feeditems;
  Optional<5, int32_t> missionid;
  Undeclared undeclared;
};

struct GameMessage_GCDonateRET {
  static constexpr GameMessageDefine messageId{1946};
  Optional<1, int32_t> result;
  Optional<2, DonateType, DONATE_HERO> type;
  Repeated<3, HeroInfo> impactheroes;
  Repeated<4, equipInfo> impactequips;
  Repeated<5, itemInfo> impactitems;
  Undeclared undeclared;
};

MessageFamily GuildDutyMessages();

}  // namespace vextor
