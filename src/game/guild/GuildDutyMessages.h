// The guild's secret duty, which its members uncover clue by clue. It has four slots, and a list "by slot" has four
// entries.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/equipment/EquipmentRecords.h"
#include "game/guild/GuildEnums.h"
#include "game/hero/HeroRecords.h"
#include "game/rewards/RewardRecords.h"
#include "game/story/StoryEnums.h"

namespace vextor {

/// The duty as the whole guild shares it.
struct GuildSecretDutyInfo {
  Optional<1, int64_t> guid;
  Optional<2, int64_t> guild_guid;
  Optional<3, int32_t> cfgid;   // a SecretDutyDataTable row
  Optional<4, int32_t> sn;      // the serial number of this cycle
  Optional<5, int32_t> status;  // SecretDutyState
  Optional<6, int32_t> progress;
  Repeated<7, int32_t> subprogress;  // by slot: towards its clue
  Repeated<8, int32_t> subcomplete;
  Repeated<9, int32_t> clues;        // by slot: a SecretDutyClueDataTable row; 0 while hidden
  Repeated<10, int32_t> clueparams;  // by slot: the level that the clue names
  Repeated<11, int32_t> icons;       // by slot: the picture "icon_<this>"
  Repeated<12, int32_t> dialogs;     // by slot: the text id shown while it is locked
  Optional<13, int64_t> last_refreshtime;
  Optional<14, int32_t> last_reward;
  Optional<15, std::string> last_subrewards;
  Optional<16, int32_t> plan_refresh;  // 1: a new duty is due at the end of the day
  Optional<17, int64_t> today_time;
  Undeclared undeclared;
};

/// The player's mission in one slot.
struct GuildPersonalMissionData {
  Optional<1, int32_t> missionid;
  Optional<2, int32_t> classify;           // a GuildDutyMainDataTable row
  Optional<3, int32_t> missiontimes;       // times completed
  Optional<4, int32_t> gotmissionrewards;  // times rewarded
  Undeclared undeclared;
};

/// The player's own share of the duty.
struct GuildPersonalDutyInfo {
  Optional<1, int64_t> guid;
  Repeated<2, GuildPersonalMissionData> missions;  // by slot
  Optional<3, BoxStatus> secretrewardboxstate;     // the box of the whole duty
  Repeated<4, BoxStatus> subrewardboxstates;       // by slot: its clue box
  Repeated<5, int32_t> previous_rewards;           // left from the last duty: DropBoxTableData rows
  Undeclared undeclared;
};

/// Asks for the duty. It is sent empty.
struct GameMessage_CGGuildDutyInfo {
  static constexpr GameMessageDefine messageId{1929};
  Optional<1, int32_t> version;
  Undeclared undeclared;
};

/// The duty.
struct GameMessage_GCGuildDutyInfoRET {
  static constexpr GameMessageDefine messageId{1930};
  Optional<1, int32_t> result;
  Optional<2, GuildSecretDutyInfo> secretdutyinfo;  // absent: as before
  Optional<3, GuildPersonalDutyInfo> personaldutyinfo;
  Undeclared undeclared;
};

/// Never sent: a new state of the duty comes unasked.
struct GameMessage_CGPushGuildDutyInfo {
  static constexpr GameMessageDefine messageId{1931};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// A new state of the duty.
struct GameMessage_GCPushGuildDutyInfoRET {
  static constexpr GameMessageDefine messageId{1932};
  Optional<1, int32_t> result;
  Optional<2, GuildSecretDutyInfo> secretdutyinfo;
  Optional<3, GuildPersonalDutyInfo> personaldutyinfo;
  Undeclared undeclared;
};

/// Never sent: a changed mission comes unasked.
struct GameMessage_CGPushGuildDutyPersonalMissionData {
  static constexpr GameMessageDefine messageId{1939};
  Required<1, int32_t> dummy;
  Undeclared undeclared;
};

/// One of the player's missions has changed.
struct GameMessage_GCPPushGuildDutyPersonalMissionDataRET {
  static constexpr GameMessageDefine messageId{1940};
  Optional<1, GuildPersonalMissionData> missiondata;
  Undeclared undeclared;
};

/// Never sent: the members' deeds come unasked.
struct GameMessage_CGGuildDutyDataChangeNotify {
  static constexpr GameMessageDefine messageId{1937};
  Required<1, int32_t> dummy;
  Undeclared undeclared;
};

/// A member has moved the duty on. The type says what the three parameters mean.
struct GameMessage_GCGuildDutyDataChangeNotifyRET {
  static constexpr GameMessageDefine messageId{1938};
  Optional<1, GuildDataChangeNotifyType> type;
  Optional<2, int64_t> player_guid;
  Optional<3, int32_t> param1;
  Optional<4, int32_t> param2;
  Optional<5, int32_t> param3;
  Undeclared undeclared;
};

/// Claims a reward of the duty.
struct GameMessage_CGGuildGetDutyReward {
  static constexpr GameMessageDefine messageId{1933};
  Optional<1, GetGuildDutyRewardType, GetGuildDutyRewardType_Previous> type;
  Optional<2, int32_t> param;  // a clue box's classify, a mission's id, else 0
  Undeclared undeclared;
};

/// The reward, named as it was claimed.
struct GameMessage_GCGuildGetDutyRewardRET {
  static constexpr GameMessageDefine messageId{1934};
  Optional<1, int32_t> result;
  Optional<2, GetGuildDutyRewardType, GetGuildDutyRewardType_Previous> type;
  Optional<3, int32_t> param;
  Optional<4, rewardsdata> rewards;
  Undeclared undeclared;
};

/// Orders a new duty for the end of the day.
struct GameMessage_CGGuildDutyPlanRefresh {
  static constexpr GameMessageDefine messageId{1935};
  static constexpr bool spends = true;
  Optional<1, int32_t> plan;  // always 1
  Undeclared undeclared;
};

/// Acknowledges the order; the duty itself changes by a notification.
struct GameMessage_GCGuildDutyPlanRefreshRET {
  static constexpr GameMessageDefine messageId{1936};
  Optional<1, int32_t> result;
  Optional<2, int32_t> plan;  // 1 ordered, else called off
  Undeclared undeclared;
};

/// Gives heroes, equipment or one material to a mission that asks for them.
struct GameMessage_CGDonate {
  static constexpr GameMessageDefine messageId{1945};
  static constexpr bool spends = true;
  Optional<1, DonateType, DONATE_HERO> type;
  Repeated<2, int64_t> feedheroes;  // guids
  Repeated<3, int64_t> feedequips;  // guids
  Repeated<4, itemInfo> feeditems;
  Optional<5, int32_t> missionid;
  Undeclared undeclared;
};

/// What the donation took.
struct GameMessage_GCDonateRET {
  static constexpr GameMessageDefine messageId{1946};
  Optional<1, int32_t> result;
  Optional<2, DonateType, DONATE_HERO> type;
  Repeated<3, HeroInfo> impactheroes;
  Repeated<4, equipInfo> impactequips;  // those given, or those that given heroes wore
  Repeated<5, itemInfo> impactitems;    // new totals
  Undeclared undeclared;
};

MessageFamily GuildDutyMessages();

}  // namespace vextor
