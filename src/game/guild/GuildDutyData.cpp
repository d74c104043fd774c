#include "game/guild/GuildDutyData.h"

#include "engine/LogSystem.h"
#include "game/guild/GuildTables.h"
#include "game/guild/ServerGuildData.h"
#include "game/mission/ServerMissionDataList.h"
#include "game/player/ServerDataManager.h"
#include "game/story/LevelTables.h"

namespace vextor {
namespace {

/// The rows of the system's chat lines.
enum class DutyLine { SubProgress = 3014, ClueUncovered = 3015, Progress = 3016, Complete = 3017, Active = 3018 };

GuildChatData DutyChat(DutyLine row, const auto&... parameters) {
  return {Format("{0}", row), {Format("{0}", parameters)...}};
}

template <class T>
T InSlot(const std::vector<T>& list, int slot) {
  if (const T* entry = RowAt(list, slot)) return *entry;
  LogSystem::Error("A list of the guild's duty ends before slot {0}", slot);
  return {};
}

void SetClue(GuildMissionData& slot, int clue, int levelId) {
  slot.clue = clue;
  slot.dutyClue = clue > 0 ? Table<GuildDutyDataSet>().GetSecretDutyClueData(clue) : nullptr;
  slot.clueParam = ClueParamToMissinName(levelId);
  if (clue > 0 && !slot.dutyClue) LogSystem::Error("can't find clue:{0}", clue);
}

}  // namespace

GuildMissionState StateOf(const GuildPersonalMissionData& mission) {
  if (mission.missiontimes < 1) return GuildMissionState::Doing;
  return mission.gotmissionrewards < 1 ? GuildMissionState::Complete : GuildMissionState::Rewarded;
}

int ClueParamToMissinName(int levelId) {
  return ValueOf(Table<LevelDataSet>().GetLevelInfo(levelId), &LevelInfoData::Name);
}

GuildDutyData::GuildDutyData() {
  for (int index = 0; GuildMissionData & slot : myGuildMissions) slot.index = index++;
}

void GuildDutyData::Take(int64_t guild, const GuildSecretDutyInfo& shared) {
  sn = Format("{0}{1}", guild, shared.sn);
  duty = Table<GuildDutyDataSet>().GetSecretDutyData(shared.cfgid);
  dutyProgress = shared.progress;
  plan_refresh = shared.plan_refresh;
  dutyState = SecretDutyState{*shared.status};
  for (GuildMissionData& slot : myGuildMissions) {
    SetClue(slot, InSlot(shared.clues, slot.index), InSlot(shared.clueparams, slot.index));
    slot.dialog = InSlot(shared.dialogs, slot.index);
    slot.icon = InSlot(shared.icons, slot.index);
    slot.progress = InSlot(shared.subprogress, slot.index);
  }
}

void GuildDutyData::Take(const GuildPersonalDutyInfo& personal) {
  dutyBoxState = personal.secretrewardboxstate;
  previousRewards = personal.previous_rewards;
  for (GuildMissionData& slot : myGuildMissions) {
    const GuildPersonalMissionData mission = InSlot(personal.missions, slot.index);
    slot.clueBoxSate = InSlot(personal.subrewardboxstates, slot.index);
    slot.classify = mission.classify;
    slot.dutyMain = Table<GuildDutyDataSet>().GetGuildDutyMainData(slot.classify);
    slot.missionid = mission.missionid;
    slot.missionState = StateOf(mission);
    if (!Mirror<ServerMissionDataList>().GetMission(slot.missionid))
      LogSystem::Error("can't find mission id:{0}", slot.missionid);
  }
}

void GuildDutyData::Take(const GuildPersonalMissionData& mission) {
  for (GuildMissionData& slot : myGuildMissions) {
    if (slot.missionid == mission.missionid) slot.missionState = StateOf(mission);
  }
}

std::optional<GuildChatData> GuildDutyData::Take(const GameMessage_GCGuildDutyDataChangeNotifyRET& deed) {
  switch (*deed.type) {
    case GuildDataChangeNotifyType_SubProgress:
    case GuildDataChangeNotifyType_UncoverClue: return TakeInSlot(deed);
    case GuildDataChangeNotifyType_SecretProgress:
      dutyProgress = deed.param1;
      return DutyChat(DutyLine::Progress, Mirror<ServerGuildData>().GuidToName(deed.player_guid), dutyProgress);
    case GuildDataChangeNotifyType_SecretState:
      dutyState = SecretDutyState{*deed.param1};
      dutyBoxState = BoxStatus{*deed.param2};
      if (dutyState == SECRETDUTY_COMPLETE) return DutyChat(DutyLine::Complete);
      if (dutyState == SECRETDUTY_ACTIVE) return DutyChat(DutyLine::Active);
      break;
    case GuildDataChangeNotifyType_PlanRefresh: plan_refresh = deed.param1; break;
  }
  return std::nullopt;
}

std::optional<GuildChatData> GuildDutyData::TakeInSlot(const GameMessage_GCGuildDutyDataChangeNotifyRET& deed) {
  if (deed.param1 < 0 || deed.param1 >= std::ssize(myGuildMissions)) {
    LogSystem::Error("The guild's duty has no slot {0}", deed.param1);
    return std::nullopt;
  }
  GuildMissionData& slot = myGuildMissions[deed.param1];
  const std::string member = Mirror<ServerGuildData>().GuidToName(deed.player_guid);
  if (deed.type == GuildDataChangeNotifyType_UncoverClue) {
    SetClue(slot, deed.param2, deed.param3);
    return DutyChat(DutyLine::ClueUncovered, slot.index + 1, member);
  }
  slot.progress = deed.param2;
  slot.clueBoxSate = BoxStatus{*deed.param3};
  if (!slot.dutyMain || slot.progress > slot.dutyMain->count) return std::nullopt;
  return DutyChat(DutyLine::SubProgress, member, slot.index + 1, slot.progress, slot.dutyMain->count);
}

void GuildDutyData::MarkClaimed(GetGuildDutyRewardType type, int param) {
  const auto slotWith = [&](int GuildMissionData::*field) {
    const auto slot = std::ranges::find(myGuildMissions, param, field);
    return slot == myGuildMissions.end() ? nullptr : &*slot;
  };
  switch (type) {
    case GetGuildDutyRewardType_Previous: previousRewards.clear(); break;
    case GetGuildDutyRewardType_SecretDuty: dutyBoxState = BOX_STATUS_ALREADY; break;
    case GetGuildDutyRewardType_Classify:
      if (auto* slot = slotWith(&GuildMissionData::classify)) slot->clueBoxSate = BOX_STATUS_ALREADY;
      break;
    case GetGuildDutyRewardType_Mission:
      if (auto* slot = slotWith(&GuildMissionData::missionid)) slot->missionState = GuildMissionState::Rewarded;
      break;
  }
}

bool GuildDutyData::HaveReward() const {
  return dutyBoxState == BOX_STATUS_MAY || std::ranges::any_of(myGuildMissions, [](const GuildMissionData& slot) {
           return slot.clueBoxSate == BOX_STATUS_MAY || slot.missionState == GuildMissionState::Complete;
         });
}

}  // namespace vextor
