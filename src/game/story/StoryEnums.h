// The numbers of levels and their fights, of instances, and of plots.
#pragma once

#include <cstdint>

namespace vextor {

/// What a team is formed and a battle fought for.
enum SceneTypeEnum : int32_t {
  SCENE_TYPE_ALL = 0,
  SCENE_TYPE_NORMAL = 1,  // a story level
  SCENE_TYPE_CHANLLENGE = 2,
  SCENE_TYPE_AWAKE = 3,
  SCENE_TYPE_SECRETAREA = 4,
  SCENE_TYPE_SEARCHGODS = 5,
  SCENE_TYPE_ACTIVITYEXP = 6,
  SCENE_TYPE_ACTIVITYGOLD = 7,
  SCENE_TYPE_INFINTERTOWER = 8,
  SCENE_TYPE_PVC = 9,  // the arena
  SCENE_TYPE_PVP = 10,
  SCENE_TYPE_ACTIVITYFASHIONHERO = 11,
  SCENE_TYPE_PLOT = 12,
};

/// Where the player stands with a level, and the outcome that the client reports.
enum SceneStateEnum : int32_t {
  SCENE_STATE_UNLOCK = 1,  // open, not yet passed
  SCENE_STATE_FINISH = 2,
  SCENE_STATE_FAIL = 3,
};

/// The outcome of a fight, as every `succeed` field holds it. Mind that 0 is the win.
enum BattleResult : int32_t {
  BATTLE_SUCESS = 0,
  BATTLE_FAIL = 1,
};

/// The state of a reward box.
enum BoxStatus : int32_t {
  BOX_STATUS_NONE = 0,     // not earned
  BOX_STATUS_MAY = 1,      // may be claimed
  BOX_STATUS_ALREADY = 2,  // claimed
};

/// What earns a star of a level. LE is "at most", GE "at least".
enum LevelStarCondition : int32_t {
  LSC_NONE = 0,  // in a result: the condition was not met
  LSC_WIN = 1,
  LSC_HP_RATE_OF_ALL = 2,
  LSC_HERO_NOT_SURVIVE_LE = 3,
  LSC_ZERO_DIE = 4,
  LSC_HERO_FACTION = 5,
  LSC_HERO_QUALITY = 6,
  LSC_HERO_COUNT = 7,
  LSC_NO_HERO_FACTION = 8,
  LSC_HERO_STAR_LE = 9,
  LSC_HERO_STAR_GE = 10,
  LSC_HERO_LV_LE = 11,
  LSC_HERO_LV_GE = 12,
  LSC_GODBEAST_MP_ALWAYS_GE = 13,
  LSC_NO_MULTI_ATK = 14,
  LSC_WITH_AWAKED_HERO = 15,
  LSC_NOT_USE_RECOVER_SKILL = 16,
  LSC_WITHOUT_HERO_SEX = 17,
  LSC_ONLY_KILL_BOSS = 18,
  LSC_NOT_USE_THE_SKILL = 19,
  LSC_FINAL_ATK_BY_THE_SKILL = 20,
  LSC_TOTALHP_RATE_OF_ALL = 21,
};

/// The regional editions, as the server numbers them.
enum AreaMode : int32_t {
  AREAMODE_CN = 1,
  AREAMODE_TW = 2,
  AREAMODE_KR = 3,
};

// Instances

/// In which company a level has been passed; the values are bits.
enum InstanceFinishMod : int32_t {
  INSTANCE_FINISH_NONE = 0,
  INSTANCE_FINISH_SINGLE = 1,
  INSTANCE_FINISH_MULTI = 2,
  INSTANCE_FINISH_ALL = 3,
};

/// Whether a challenge instance is played alone; its table's instancemod.
enum ChallengeInstanceMod : int32_t {
  INSTANCE_SINGLE = 1,
  INSTANCE_MULTI = 2,
};

/// The same distinction once more. Nothing uses it.
enum InstanceModeType : int32_t {
  IMT_SINGLE = 1,
  IMT_MULTI = 2,
};

/// What opens an onlooker's place in the experience instance.
enum ActivityInstanceExpLock : int32_t {
  AIEL_NORMAL = 0,  // it is always open
  AIEL_LEVEL = 1,   // the player's level
  AIEL_ITEM = 2,    // a payment
};

/// Whether such a place is open.
enum ActivityInstanceExpStatus : int32_t {
  AIES_NORMAL = 0,  // closed
  AIES_OPEN = 1,
};

// Plots

/// The kinds of plot.
enum PlotInstanceType : int32_t {
  PLOTINSTANCE_STORY = 0,     // a hero's biography
  PLOTINSTANCE_ACTIVITY = 1,  // played through an activity instance
};

/// When a link from one point of a plot to the next is taken.
enum PlotInstanceVectorType : int32_t {
  PLOTINSTANCEVECTORTYPE_NORMAL = 0,  // there is no link
  PLOTINSTANCEVECTORTYPE_PLOT = 1,
  PLOTINSTANCEVECTORTYPE_MULITPLOT = 2,
  PLOTINSTANCEVECTORTYPE_BATTLE = 3,      // on a given outcome
  PLOTINSTANCEVECTORTYPE_HEROBATTLE = 4,  // and if given heroes fought
  PLOTINSTANCEVECTORTYPE_STARBATTLE = 5,  // and had given stars
  PLOTINSTANCEVECTORTYPE_HITBATTLE = 6,   // never
  PLOTINSTANCEVECTORTYPE_DIRECT = 7,      // always
};

/// The options of a story step; 0 stands for none.
enum PlotInstanceOption : int32_t {
  PLOTINSTANCEOPTION_ONE = 1,
  PLOTINSTANCEOPTION_TWO = 2,
  PLOTINSTANCEOPTION_THREE = 3,
  PLOTINSTANCEOPTION_FOUR = 4,
};

/// Whether a point's reward has been taken.
enum PlotInstanceRewardStatus : int32_t {
  PLOTINSTANCEREWARDSTATUS_NORMAL = 0,
  PLOTINSTANCEREWARDSTATUS_ALREADY = 1,
};

/// The locks of a plot. Nothing uses them.
enum PlotInstanceLock : int32_t {
  PLOTINSTANCELOCK_ONE = 1,
  PLOTINSTANCELOCK_TWO = 2,
  PLOTINSTANCELOCK_THREE = 3,
  PLOTINSTANCELOCK_FOUR = 4,
};

/// The one kind of story step that the server has a name for.
enum StoryType : int32_t {
  STORYTYPE_FIGHT = 2,
};

}  // namespace vextor
