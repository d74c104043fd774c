// The guild's secret duty as its windows show it: what the guild shares and what is the player's, slot by slot.
#pragma once

#include <array>
#include <memory>

#include "game/guild/GuildDutyMessages.h"

namespace vextor {

struct GuildDutyMainDataTable;
struct SecretDutyClueDataTable;
struct SecretDutyDataTable;

enum class GuildMissionState { Doing, Complete, Rewarded };

/// One slot. Its rows are null where the tables lack them.
struct GuildMissionData {
  int index = 0;

  // The guild's.
  int clue = 0;  ///< 0 while it is hidden
  const SecretDutyClueDataTable* dutyClue = nullptr;
  int clueParam = 0;  ///< the text id of the name of the level that the clue speaks of
  int dialog = 0, icon = 0;
  int progress = 0;  ///< towards the `count` of dutyMain

  // The player's.
  BoxStatus clueBoxSate = BOX_STATUS_NONE;
  int classify = 0;
  const GuildDutyMainDataTable* dutyMain = nullptr;
  int missionid = 0;  ///< its progress stands in Mirror<ServerMissionDataList>()
  GuildMissionState missionState = GuildMissionState::Doing;
};

GuildMissionState StateOf(const GuildPersonalMissionData& mission);

/// A line for the guild's chat.
struct GuildChatData {
  std::string contenttype;  ///< a SystemChatTableData row, in digits
  std::vector<std::string> chatparams;
};

class GuildDutyData {
 public:
  GuildDutyData();

  // What a list of these records lacks is logged and reads as 0.
  void Take(int64_t guild, const GuildSecretDutyInfo& shared);
  void Take(const GuildPersonalDutyInfo& personal);

  /// The slot of that mission, if there is one.
  void Take(const GuildPersonalMissionData& mission);

  /// A member's deed. One in a slot that does not exist is logged and ignored.
  std::optional<GuildChatData> Take(const GameMessage_GCGuildDutyDataChangeNotifyRET& deed);

  void MarkClaimed(GetGuildDutyRewardType type, int param);
  bool HaveReward() const;

  std::string sn;                             ///< the guild's guid and the duty's serial; keys the device's marks
  const SecretDutyDataTable* duty = nullptr;  ///< null if the table lacks it
  int dutyProgress = 0;
  int plan_refresh = 0;
  SecretDutyState dutyState = SECRETDUTY_OFFSHELF;
  BoxStatus dutyBoxState = BOX_STATUS_NONE;
  std::array<GuildMissionData, 4> myGuildMissions;
  std::vector<int> previousRewards;  ///< of the last duty, still to be claimed

 private:
  std::optional<GuildChatData> TakeInSlot(const GameMessage_GCGuildDutyDataChangeNotifyRET& deed);
};

/// Of OnRefreshGuildData.
struct RefreshGuildData {
  std::shared_ptr<GuildDutyData> dutyData;  ///< null while there is none
};

/// The text id of a level's name, or 0.
int ClueParamToMissinName(int levelId);

}  // namespace vextor
