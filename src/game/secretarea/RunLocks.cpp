#include "game/secretarea/RunLocks.h"

#include "framework/tables/ConstantDataTool.h"
#include "game/player/ServerDataManager.h"
#include "game/room/RoomTables.h"
#include "game/secretarea/ServerSecretData.h"

namespace vextor {

Refusal WhyRunLocked(const TeamRoomTableData& run) {
  const ServerSecretData& secret = Mirror<ServerSecretData>();
  const bool race = run.instanceid == ConstantDataTool::GetIntVal("secretarea_instanceid_2");
  if (race && !secret.ChallengeTimeIsUp(run.limitid)) return "SECRETAREA_RACEOPENDATE";
  if (race ? !secret.ChallengeIsLock(run.difficulty) : !secret.LevelIsLock(run.difficulty)) return {};

  const auto levels = Table<TeamDataSet>().GetTeamRoomList(ConstantDataTool::GetIntVal("secretarea_instanceid_1"));
  const int opensIt = race ? run.difficulty : run.difficulty - 1;
  const auto level = std::ranges::find(levels, opensIt, &TeamRoomTableData::difficulty);
  return {"SECRETAREA_RACEOPENLEVEL",
          level == levels.end() ? "" : LocalizedDataTool::GetString((*level)->difficulty_des)};
}

}  // namespace vextor
