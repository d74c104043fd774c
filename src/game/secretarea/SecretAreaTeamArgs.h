// What the windows are opened with on which a player forms the team for a run alone.
#pragma once

#include "game/story/StoryEnums.h"
#include "game/team/TeamEnums.h"

namespace vextor {

/// The level and the instance that stand for every run, whatever its map.
inline constexpr int secretAreaLevelId = 200001, secretAreaInstanceId = 901;

/// Of SecretAreaTeamWindow.
struct SecretAreaTeamArgs {
  int difficulty = 0;
  int level = -1;  ///< counted from 0; its map tells the story
  int sceneId = secretAreaLevelId;
};

/// Of SecretAreaSingleTeamSelectionWindow.
struct SecretAreaSingleTeamArgs {
  int difficulty = 0;
  int sceneId = secretAreaLevelId;  ///< the device remembers the team under it
  int difDes = 0;                   ///< the text of the title
  TeamTag tag = TEAM_TAG_ONE;
  SceneTypeEnum sceneType = SCENE_TYPE_SECRETAREA;
};

}  // namespace vextor
