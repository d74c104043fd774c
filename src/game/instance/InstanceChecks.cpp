#include "game/instance/InstanceChecks.h"

#include "framework/tables/ConstantDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/UnlockTables.h"
#include "game/room/RoomEnums.h"
#include "game/room/RoomTables.h"
#include "game/secretarea/ServerSecretData.h"
#include "game/story/ServerSceneData.h"

namespace vextor {
namespace {

const InstanceUnlockTableData* RuleOf(int limitId) {
  return Table<InstanceUnlockDataSet>().GetInstanceUnlockData(limitId);
}

bool Admit(bool open, LockWarning warning, std::string_view prompt) {
  if (!open && warning == LockWarning::Show) Windows().ShowPopWarningByIndex(prompt);
  return open;
}

bool SecretRoomIsOpen(const TeamRoomTableData& room) {
  const ServerSecretData& secret = Mirror<ServerSecretData>();
  const bool race = room.instanceid == ConstantDataTool::GetIntVal("secretarea_instanceid_2");
  if (!race) return !secret.LevelIsLock(room.difficulty);
  return secret.ChallengeTimeIsUp(room.limitid) && !secret.ChallengeIsLock(room.difficulty);
}

}  // namespace

bool CheckInstanceUnlock(const InstanceUnlockTableData& rule, LockWarning warning) {
  const bool open = Mirror<ServerPlayerData>().level() >= rule.unlocklv &&
                    Mirror<ServerSceneData>().LevelIsLock(rule.unlocklevel) == LevelLock::Open;
  return Admit(open, warning, rule.lockprompt);
}

bool CheckInstanceUnlock(const TeamRoomTableData& room, LockWarning warning) {
  if (const auto* rule = RuleOf(room.limitid); rule && !CheckInstanceUnlock(*rule, warning)) return false;
  if (room.preroomtype == PreRoom_Type_SecretArea) return SecretRoomIsOpen(room);
  if (room.preroomtype != PreRoom_Type_MultiChallenge) return true;
  return Admit(Mirror<ServerSceneData>().LevelChallengeIsLock(room.levelid) != ChallengeState::Locked, warning,
               room.lockprompt);
}

bool CheckInstanceUnlock(const TeamIndexTableData& instance, LockWarning warning) {
  const auto rooms = Table<TeamDataSet>().GetTeamRoomList(instance.id);
  return rooms.empty() || CheckInstanceUnlock(*rooms.front(), warning);
}

bool CheckInstanceFinish(const TeamIndexTableData& instance, LockWarning warning) {
  const auto* rule = RuleOf(instance.limitid);
  if (!rule) return false;
  const bool passed = rule->unlocklevel == 0 ||
                      Mirror<ServerSceneData>().LevelChallengeIsLock(rule->unlocklevel) == ChallengeState::Passed;
  return Admit(passed, warning, rule->lockprompt);
}

bool CheckInstanceUnlockByOddeven(const TeamIndexTableData& instance, DayWarning warning) {
  constexpr int oddDays = 1, evenDays = 2;
  const auto* rule = RuleOf(instance.limitid);
  if (!rule) return false;

  const std::chrono::year_month_day today(std::chrono::floor<std::chrono::days>(TimeDataTool::GetCurrentTime()));
  const int days = rule->oddevenopen;
  if (days < oddDays || days == (static_cast<unsigned>(today.day()) % 2 == 1 ? oddDays : evenDays)) return true;

  if (warning == DayWarning::NameTheDays && days <= evenDays) {
    Windows().ShowPopWarningByIndex(days == oddDays ? "CHALLENGE_ODD_OPEN" : "CHALLENGE_EVEN_OPEN");
  } else if (warning != DayWarning::Silent) {
    Windows().ShowPopWarningByIndex("CHALLENGE_CLOSE");
  }
  return false;
}

}  // namespace vextor
