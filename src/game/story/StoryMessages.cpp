#include "game/story/StoryMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily StoryMessages() {
  return Family<AreaMode, BattleResult, BoxStatus, InstanceFinishMod, LevelStarCondition, SceneStateEnum, SceneTypeEnum,
                ChallengeInstanceMod, InstanceModeType, ActivityInstanceExpLock, ActivityInstanceExpStatus,
                PlotInstanceLock, PlotInstanceOption, PlotInstanceRewardStatus, PlotInstanceType,
                PlotInstanceVectorType, StoryType, SceneInfo, SceneRewardInfo, GameMessage_CGEnterScene,
                GameMessage_GCEnterSceneRET, GameMessage_CGLeaveScene, GameMessage_GCLeaveSceneRET,
                GameMessage_FetchScene, GameMessage_GCFetchSceneRET, GameMessage_CGReqSceneBox,
                GameMessage_GCReqSceneBoxRET, GameMessage_CGGetChapterStarBoxReward,
                GameMessage_GCGetChapterStarBoxRewardRET, GameMessage_CGChapterBoxInfoPush, chapterstarboxinfo,
                GameMessage_GCChapterBoxInfoPushRET, GameMessage_CGFetchChapter, GameMessage_GCFetchChapterRET>();
}

}  // namespace vextor
