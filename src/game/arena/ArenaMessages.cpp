#include "game/arena/ArenaMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily ArenaMessages() {
  return Family<pvcrewardbox, RevengeStatus, PVCOptType, PVCQueryType, PVCDefense, GameMessage_CGPVCGetBaseInfo,
                GameMessage_GCPVCGetBaseInfoRET, GameMessage_CGPVCChangeDefenseTeam,
                GameMessage_GCPVCChangeDefenseTeamRET, PVCEnemy, PVCEnemyList, PVC_BOX_INFO, PVC_REWARD_BOX,
                GameMessage_CGPVCGetDetailInfo, GameMessage_GCPVCGetDetailInfoRET, GameMessage_CGPVCChangeEnemy,
                GameMessage_GCPVCChangeEnemyRET, GameMessage_CGPVCGetEnemyDetail, GameMessage_GCPVCGetEnemyDetailRET,
                GameMessage_CGPVCFight, GameMessage_GCPVCFightRET, GameMessage_CGPVCFightResult,
                GameMessage_GCPVCFightResultRET, GameMessage_CGPVCRewardDailyKill, GameMessage_GCPVCRewardDailyKillRET,
                GameMessage_CGPVCGetBoxReward, GameMessage_GCPVCGetBoxRewardRET, GameMessage_CGPVCGetAllRewardInfo,
                GameMessage_GCPVCGetAllRewardInfoRET, GameMessage_CGPVCGetAllReward, GameMessage_GCPVCGetAllRewardRET,
                PVCHeroRecord, PVCAttack, PVCRecord, PVCRecordList, GameMessage_CGPVCGetRecord,
                GameMessage_GCPVCGetRecordRET, TrainEnemy, PVCTrain, PVCTrainList, GameMessage_CGPVCGetTrainInfo,
                GameMessage_GCPVCGetTrainInfoRET, GameMessage_CGPVCTrainFight, GameMessage_GCPVCTrainFightRET,
                GameMessage_CGPVCTrainFightResult, GameMessage_GCPVCTrainFightResultRET>();
}

}  // namespace vextor
