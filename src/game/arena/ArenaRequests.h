// The arena's requests. A fight names no team: the server has it.
#pragma once

#include "framework/network/Send.h"
#include "game/arena/ArenaMessages.h"

namespace vextor {

/// Somebody to fight.
struct ArenaOpponent {
  template <class Request>
  Request In() const {
    Request request{.enemyguid = guid, .enemyduan = duan, .revenge = revengeGuid.has_value()};
    if (revengeGuid) request.revengeguid = *revengeGuid;
    return request;
  }

  int64_t guid = 0;
  int duan = 0;
  std::optional<int64_t> revengeGuid;  ///< the PVCRecord that is avenged, if any
};

inline void SendMsgRequirePVCGetBaseInfo() { Send(GameMessage_CGPVCGetBaseInfo{.dummy = 0}); }
inline void SendMsgRequirePVCGetRecord() { Send(GameMessage_CGPVCGetRecord{.dummy = 0}); }
inline void SendMsgRequirePVCChangeDefineTeam(const TeamInfo& team) {
  Send(GameMessage_CGPVCChangeDefenseTeam{.team_info_defense = team});
}

// The challenge.
inline void SendMsgRequirePVCGetDetailInfo() { Send(GameMessage_CGPVCGetDetailInfo{}); }
inline void SendMsgRequirePVCChangeEnemy() { Send(GameMessage_CGPVCChangeEnemy{}); }
inline void SendReqPVCGetEnemyDetail(const ArenaOpponent& enemy) { Send(enemy.In<GameMessage_CGPVCGetEnemyDetail>()); }
inline void SendMsgRequirePVCFight(const ArenaOpponent& enemy) { Send(enemy.In<GameMessage_CGPVCFight>()); }

// Rewards.
inline void SendMsgRequirePVCRewardDailyKill() { Send(GameMessage_CGPVCRewardDailyKill{.dummy = 0}); }
inline void SendMsgRequirePVCGetBoxReward(int box) { Send(GameMessage_CGPVCGetBoxReward{.boxid = box}); }
inline void SendMsgRequirePVCGetAllRewardInfo() { Send(GameMessage_CGPVCGetAllRewardInfo{.dummy = 0}); }
inline void SendMsgRequirePVCGetAllReward() { Send(GameMessage_CGPVCGetAllReward{.opttype = 0}); }

// Training.
inline void SendMsgRequirePVCGetTrainInfo() { Send(GameMessage_CGPVCGetTrainInfo{.dummy = 0}); }
inline void SendMsgRequirePVCTrainFight(int coach) { Send(GameMessage_CGPVCTrainFight{.trainid = coach}); }
inline void SendMsgRequirePVCTrainFightResult() { Send(GameMessage_CGPVCTrainFightResult{.dummy = 0}); }

}  // namespace vextor
