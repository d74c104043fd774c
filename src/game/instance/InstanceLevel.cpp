#include "game/instance/InstanceLevel.h"

#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"
#include "game/room/RoomTables.h"
#include "game/team/TeamSetup.h"

namespace vextor {

ChallengeState InstanceLevel::State() const { return Mirror<ServerSceneData>().LevelChallengeIsLock(levelInfo->id); }

bool InstanceLevel::OffersEfficient() const {
  return chanllengeInfo->instancetype == SCENE_TYPE_CHANLLENGE &&
         Mirror<ServerSceneData>().LevelStarCount(levelInfo->id) >= LevelGoals::allStarCount;
}

bool InstanceLevel::IsEfficient() const { return OffersEfficient() && Mirror<UserClientData>().efficient; }

int InstanceLevel::Cost() const {
  if (chanllengeInfo->instancetype == SCENE_TYPE_AWAKE && MeantFor() == Company::TeamRoom) {
    if (const auto* room = Table<TeamDataSet>().GetTeamRoomData(levelInfo->roomid)) return room->physical;
    LogSystem::Error(" teamRoom is null : {0} of level {1}", levelInfo->roomid, levelInfo->id);
  }
  return IsEfficient() ? levelInfo->raisephysical : levelInfo->physical;
}

Refusal InstanceLevel::WhyLocked() const {
  if (State() != ChallengeState::Locked) return {};
  const bool sharedChallenge = chanllengeInfo->instancetype == SCENE_TYPE_CHANLLENGE && MeantFor() == Company::TeamRoom;
  return sharedChallenge ? "LOCK_MANY_LEVEL" : "FRONT_STAGE_LOCK";
}

}  // namespace vextor
