#include "game/story/StoryMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily StoryMessages() {
  return Family<SceneTypeEnum, SceneStateEnum, BattleResult, BoxStatus, LevelStarCondition, AreaMode, InstanceFinishMod,
                ChallengeInstanceMod, InstanceModeType, ActivityInstanceExpLock, ActivityInstanceExpStatus,
                PlotInstanceType, PlotInstanceVectorType, PlotInstanceOption, PlotInstanceRewardStatus,
                PlotInstanceLock, StoryType, SceneInfo, SceneRewardInfo, GameMessage_FetchScene,
                GameMessage_GCFetchSceneRET, GameMessage_CGEnterScene, GameMessage_GCEnterSceneRET,
                GameMessage_CGLeaveScene, GameMessage_GCLeaveSceneRET, GameMessage_CGReqSceneBox,
                GameMessage_GCReqSceneBoxRET, chapterstarboxinfo, GameMessage_CGFetchChapter,
                GameMessage_GCFetchChapterRET, GameMessage_CGChapterBoxInfoPush, GameMessage_GCChapterBoxInfoPushRET,
                GameMessage_CGGetChapterStarBoxReward, GameMessage_GCGetChapterStarBoxRewardRET>();
}

}  // namespace vextor
