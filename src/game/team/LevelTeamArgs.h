// What the team page or popup is opened with before a level that the player fights alone.
//
//   Windows().GoToPage(WindowPage::NormalPVETeamWindow, LevelTeamArgs{.sceneId = 10101, .storyLevel = true});
#pragma once

#include "game/story/StoryEnums.h"
#include "game/team/TeamEnums.h"

namespace vextor {

struct LevelTeamArgs {
  int sceneId = 0;  ///< a LevelInfoData row; the tower takes its chosen floor's
  SceneTypeEnum sceneType = SCENE_TYPE_NORMAL;
  bool storyLevel = false;     ///< opened from a dialog of the story, which the way back passes over
  int instanceId = 0;          ///< the row of a challenge, awakening or activity instance
  TeamTag tag = TEAM_TAG_ONE;  ///< what a popup begins with; a page always shows the main team
};

}  // namespace vextor
