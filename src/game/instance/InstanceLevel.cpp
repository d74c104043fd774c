#include "game/instance/InstanceLevel.h"

#include "framework/windows/UIManager.h"
#include "game/bag/BagChecks.h"
#include "game/common/CommonEnum.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"
#include "game/room/RoomEvents.h"
#include "game/room/RoomTables.h"
#include "game/team/LevelTeamArgs.h"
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
    LogSystem::Error(" teamRoom is null ");
  }
  return IsEfficient() ? levelInfo->raisephysical : levelInfo->physical;
}

void InstanceLevel::OnClickRequestEnterChallengrRoom(Company company) const {
  const SceneTypeEnum kind{chanllengeInfo->instancetype};
  if (State() == ChallengeState::Locked) {
    const bool sharedChallenge = kind == SCENE_TYPE_CHANLLENGE && MeantFor() == Company::TeamRoom;
    return Windows().ShowPopWarningByIndex(sharedChallenge ? "LOCK_MANY_LEVEL" : "FRONT_STAGE_LOCK");
  }
  if (!CheckMaterialIsFull(CommonEnum::StaminaId, Cost())) return;
  if (company == Company::TeamRoom) {
    Windows().OpenEnforceWindow(EnforceWindowPage::PreRoomPlatformWindow, PreRoomPlatformWindowArgs{levelInfo->roomid});
  } else {
    Windows().GoToPage(WindowPage::NormalPVETeamWindow,
                       LevelTeamArgs{.sceneId = levelInfo->id, .sceneType = kind, .instanceId = chanllengeInfo->id});
  }
}

}  // namespace vextor
