// The protocol's enums of guild.
#pragma once

#include <cstdint>

namespace vextor {

enum DonateType : int32_t {
  DONATE_HERO = 1,
  DONATE_EQUIP = 2,
  DONATE_ITEM = 3,
};

enum DutyClueBlock : int32_t {
  DUTYCLUEBLOCK_A = 1,
  DUTYCLUEBLOCK_B = 2,
  DUTYCLUEBLOCK_C = 3,
  DUTYCLUEBLOCK_D = 4,
};

enum GetGuildDutyRewardType : int32_t {
  GetGuildDutyRewardType_Previous = -1,
  GetGuildDutyRewardType_SecretDuty = 0,
  GetGuildDutyRewardType_Classify = 1,
  GetGuildDutyRewardType_Mission = 2,
};

enum GuildDataChangeNotifyType : int32_t {
  GuildDataChangeNotifyType_SubProgress = 0,
  GuildDataChangeNotifyType_UncoverClue = 1,
  GuildDataChangeNotifyType_SecretProgress = 2,
  GuildDataChangeNotifyType_SecretState = 3,
  GuildDataChangeNotifyType_PlanRefresh = 4,
};

enum PersonalDutyClassify : int32_t {
  PDC_a = 1,
  PDC_b = 2,
  PDC_c = 3,
  PDC_d = 4,
};

enum SecretDutyState : int32_t {
  SECRETDUTY_OFFSHELF = 0,
  SECRETDUTY_ONSHELF = 1,
  SECRETDUTY_ACTIVE = 2,
  SECRETDUTY_COMPLETE = 3,
};

enum GuildActivityId : int32_t {
  GuildActivityId_duty = 1,
};

}  // namespace vextor
