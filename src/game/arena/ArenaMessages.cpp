#include "game/arena/ArenaMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily ArenaMessages() {
  return Family<PVCOptType, PVCQueryType, pvcrewardbox, RevengeStatus, GameMessage_CGPVCGetBaseInfo, PVCDefense,
                GameMessage_GCPVCGetBaseInfoRET, GameMessage_CGPVCGetDetailInfo, PVCEnemy, PVCEnemyList, PVC_BOX_INFO,
                PVC_REWARD_BOX, GameMessage_GCPVCGetDetailInfoRET, GameMessage_CGPVCChangeDefenseTeam,
                GameMessage_GCPVCChangeDefenseTeamRET, GameMessage_CGPVCFight, GameMessage_GCPVCFightRET,
                GameMessage_CGPVCFightResult, GameMessage_GCPVCFightResultRET, GameMessage_CGPVCChangeEnemy,
                GameMessage_GCPVCChangeEnemyRET, GameMessage_CGPVCRewardDailyKill, GameMessage_GCPVCRewardDailyKillRET,
                GameMessage_CGPVCGetTrainInfo, TrainEnemy, PVCTrain, PVCTrainList, GameMessage_GCPVCGetTrainInfoRET,
                GameMessage_CGPVCTrainFight, GameMessage_GCPVCTrainFightRET, GameMessage_CGPVCTrainFightResult,
                GameMessage_GCPVCTrainFightResultRET, GameMessage_CGPVCGetBoxReward, GameMessage_GCPVCGetBoxRewardRET,
                GameMessage_CGPVCGetAllReward, GameMessage_GCPVCGetAllRewardRET, GameMessage_CGPVCGetAllRewardInfo,
                GameMessage_GCPVCGetAllRewardInfoRET, GameMessage_CGPVCGetEnemyDetail,
                GameMessage_GCPVCGetEnemyDetailRET, GameMessage_CGPVCGetRecord, PVCHeroRecord, PVCAttack, PVCRecord,
                PVCRecordList, GameMessage_GCPVCGetRecordRET>();
}

}  // namespace vextor
