// The messages of story.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/RewardRecords.h"
#include "game/battle/StatisticsRecords.h"
#include "game/story/SceneRecords.h"
#include "game/story/StoryEnums.h"
#include "game/team/TeamRecords.h"

namespace vextor {

struct GameMessage_CGEnterScene {
  static constexpr GameMessageDefine messageId{1471};
  Optional<1, int32_t> config_id;
  Optional<2, TeamHeroData> teamherodata;
  Optional<3, bool> multiplicity;
  Undeclared undeclared;
};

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

struct GameMessage_CGLeaveScene {
  static constexpr GameMessageDefine messageId{1473};
  Optional<1, int32_t> config_id;
  Optional<2, SceneStateEnum, SCENE_STATE_UNLOCK> result;
  Optional<3, GameBattle_Statistics> stat;
  Optional<4, int32_t> assistheropos;
  Undeclared undeclared;
};

struct GameMessage_GCLeaveSceneRET {
  static constexpr GameMessageDefine messageId{1474};
  Optional<1, int32_t> result;
  Optional<2, SceneInfo> sceneinfo;
  Optional<3, SceneRewardInfo> scenerewardinfo;
  Repeated<4, LevelStarCondition> star_conditions;
  Optional<5, int32_t> multiplicity;
  Undeclared undeclared;
};

struct GameMessage_FetchScene {
  static constexpr GameMessageDefine messageId{1475};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_GCFetchSceneRET {
  static constexpr GameMessageDefine messageId{1476};
  Optional<1, int32_t> result;
  Repeated<2, SceneInfo> scene_info;
  Undeclared undeclared;
};

struct GameMessage_CGReqSceneBox {
  static constexpr GameMessageDefine messageId{1741};
  Optional<1, int32_t> levelid;
  Undeclared undeclared;
};

struct GameMessage_GCReqSceneBoxRET {
  static constexpr GameMessageDefine messageId{1742};
  Optional<1, int32_t> result;
  Optional<2, int32_t> levelid;
  Optional<3, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGGetChapterStarBoxReward {
  static constexpr GameMessageDefine messageId{1865};
  Optional<1, int32_t> chapterid;
  Optional<2, int32_t> starlvid;
  Undeclared undeclared;
};

struct GameMessage_GCGetChapterStarBoxRewardRET {
  static constexpr GameMessageDefine messageId{1866};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGChapterBoxInfoPush {
  static constexpr GameMessageDefine messageId{1867};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct chapterstarboxinfo {
  Optional<1, int32_t> chapterid;
  Optional<2, int32_t> box1;
  Optional<3, int32_t> box2;
  Optional<4, int32_t> box3;
  Undeclared undeclared;
};

struct GameMessage_GCChapterBoxInfoPushRET {
  static constexpr GameMessageDefine messageId{1868};
  Repeated<1, chapterstarboxinfo> boxes;
  Undeclared undeclared;
};

struct GameMessage_CGFetchChapter {
  static constexpr GameMessageDefine messageId{1869};
  Required<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCFetchChapterRET {
  static constexpr GameMessageDefine messageId{1870};
  Optional<1, int32_t> result;
  Repeated<2, vextor::chapterstarboxinfo> chapterstarboxinfo;
  Undeclared undeclared;
};

MessageFamily StoryMessages();

}  // namespace vextor
