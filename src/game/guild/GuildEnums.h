// The numbers of a guild's secret duty.
#pragma once

#include <cstdint>

namespace vextor {

/// Where the guild stands with its duty. Below ACTIVE it is shown locked.
enum SecretDutyState : int32_t {
  SECRETDUTY_OFFSHELF = 0,
  SECRETDUTY_ONSHELF = 1,
  SECRETDUTY_ACTIVE = 2,
  SECRETDUTY_COMPLETE = 3,
};

/// Which reward of the duty is claimed.
enum GetGuildDutyRewardType : int32_t {
  GetGuildDutyRewardType_Previous = -1,   // what is left of the last duty
  GetGuildDutyRewardType_SecretDuty = 0,  // the box of the whole duty
  GetGuildDutyRewardType_Classify = 1,    // a slot's clue box
  GetGuildDutyRewardType_Mission = 2,
};

/// Which part of the duty a member has changed.
enum GuildDataChangeNotifyType : int32_t {
  GuildDataChangeNotifyType_SubProgress = 0,
  GuildDataChangeNotifyType_UncoverClue = 1,
  GuildDataChangeNotifyType_SecretProgress = 2,
  GuildDataChangeNotifyType_SecretState = 3,
  GuildDataChangeNotifyType_PlanRefresh = 4,
};

/// What a donation consists of.
enum DonateType : int32_t {
  DONATE_HERO = 1,
  DONATE_EQUIP = 2,
  DONATE_ITEM = 3,
};

/// The four blocks of clues. The keyword of a clue of block C also shows the duty's progress.
enum DutyClueBlock : int32_t {
  DUTYCLUEBLOCK_A = 1,
  DUTYCLUEBLOCK_B = 2,
  DUTYCLUEBLOCK_C = 3,
  DUTYCLUEBLOCK_D = 4,
};

/// The four classes of personal missions.
enum PersonalDutyClassify : int32_t {
  PDC_a = 1,
  PDC_b = 2,
  PDC_c = 3,
  PDC_d = 4,
};

/// The activities of a guild. No message carries it.
enum GuildActivityId : int32_t {
  GuildActivityId_duty = 1,
};

}  // namespace vextor
