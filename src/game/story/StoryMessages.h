// The story's levels ("scenes"), whose battles the client runs itself, and their reward boxes.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/battle/StatisticsRecords.h"
#include "game/rewards/RewardRecords.h"
#include "game/story/SceneRecords.h"
#include "game/story/StoryEnums.h"
#include "game/team/TeamRecords.h"

namespace vextor {

/// Asks for the player's state on all levels.
struct GameMessage_FetchScene {
  static constexpr GameMessageDefine messageId{1475};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// Every level on which the player has a state.
struct GameMessage_GCFetchSceneRET {
  static constexpr GameMessageDefine messageId{1476};
  Optional<1, int32_t> result;
  Repeated<2, SceneInfo> scene_info;
  Undeclared undeclared;
};

/// Asks to fight a level.
struct GameMessage_CGEnterScene {
  static constexpr GameMessageDefine messageId{1471};
  static constexpr bool spends = true;
  Optional<1, int32_t> config_id;          // a row of the level table
  Optional<2, TeamHeroData> teamherodata;  // present if a friend's hero assists
  Optional<3, bool> multiplicity;          // pay double stamina
  Undeclared undeclared;
};

/// The fight may begin, with this team.
struct GameMessage_GCEnterSceneRET {
  static constexpr GameMessageDefine messageId{1472};
  Optional<1, int32_t> result;
  Optional<2, int64_t> stamina;
  Optional<3, int32_t> config_id;
  Optional<4, TeamHeroData> teamherodata;
  Optional<5, TeamInfo> team_info;
  Optional<6, bool> multiplicity;
  Undeclared undeclared;
};

/// Reports how the fight ended.
struct GameMessage_CGLeaveScene {
  static constexpr GameMessageDefine messageId{1473};
  static constexpr bool spends = true;  // else its reward could be lost unnoticed
  Optional<1, int32_t> config_id;
  Optional<2, SceneStateEnum, SCENE_STATE_UNLOCK> result;  // FINISH or FAIL
  Optional<3, GameBattle_Statistics> stat;                 // if the battle kept any
  Optional<4, int32_t> assistheropos;                      // if a friend's hero fought: its position minus 1
  Undeclared undeclared;
};

/// The level's new state and the fight's rewards.
struct GameMessage_GCLeaveSceneRET {
  static constexpr GameMessageDefine messageId{1474};
  Optional<1, int32_t> result;
  Optional<2, SceneInfo> sceneinfo;
  Optional<3, SceneRewardInfo> scenerewardinfo;
  Repeated<4, LevelStarCondition> star_conditions;  // in the level's order; LSC_NONE if missed
  Optional<5, int32_t> multiplicity;
  Undeclared undeclared;
};

/// Claims the box for passing a level.
struct GameMessage_CGReqSceneBox {
  static constexpr GameMessageDefine messageId{1741};
  Optional<1, int32_t> levelid;
  Undeclared undeclared;
};

/// What the box held.
struct GameMessage_GCReqSceneBoxRET {
  static constexpr GameMessageDefine messageId{1742};
  Optional<1, int32_t> result;
  Optional<2, int32_t> levelid;
  Optional<3, rewardsdata> rewards;
  Undeclared undeclared;
};

// The boxes for a chapter's stars

/// The three boxes of a chapter at one difficulty, each a BoxStatus.
struct chapterstarboxinfo {
  Optional<1, int32_t> chapterid;  // a row of the chapter-star table
  Optional<2, int32_t> box1;
  Optional<3, int32_t> box2;
  Optional<4, int32_t> box3;
  Undeclared undeclared;
};

/// Asks for the boxes of all chapters.
struct GameMessage_CGFetchChapter {
  static constexpr GameMessageDefine messageId{1869};
  Required<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The boxes of all chapters.
struct GameMessage_GCFetchChapterRET {
  static constexpr GameMessageDefine messageId{1870};
  Optional<1, int32_t> result;
  Repeated<2, vextor::chapterstarboxinfo> chapterstarboxinfo;
  Undeclared undeclared;
};

/// Never sent: changed boxes come unasked.
struct GameMessage_CGChapterBoxInfoPush {
  static constexpr GameMessageDefine messageId{1867};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Chapters whose boxes have changed.
struct GameMessage_GCChapterBoxInfoPushRET {
  static constexpr GameMessageDefine messageId{1868};
  Repeated<1, chapterstarboxinfo> boxes;
  Undeclared undeclared;
};

/// Claims a star box.
struct GameMessage_CGGetChapterStarBoxReward {
  static constexpr GameMessageDefine messageId{1865};
  Optional<1, int32_t> chapterid;
  Optional<2, int32_t> starlvid;  // which one, 1 to 3
  Undeclared undeclared;
};

/// What the box held.
struct GameMessage_GCGetChapterStarBoxRewardRET {
  static constexpr GameMessageDefine messageId{1866};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

MessageFamily StoryMessages();

}  // namespace vextor
