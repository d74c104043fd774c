// What the page is opened with on which the players of a room choose their heroes together.
#pragma once

#include <cstdint>
#include <vector>

#include "game/story/StoryEnums.h"
#include "game/team/TeamEnums.h"

namespace vextor {

struct MultiTeamArgs {
  int instanceId = 0;  ///< a challenge instance
  int levelId = 0;
  std::vector<int64_t> fighters;  ///< the players, by their places
  int64_t roomGuid = 0;
  int roomServerId = 0;
  bool isLeader = true;  ///< counts only while `fighters` is empty
  SceneTypeEnum sceneType = SCENE_TYPE_CHANLLENGE;
  TeamTag tag = TEAM_TAG_ONE;  ///< of the popup's team; the page takes the main one
};

}  // namespace vextor
