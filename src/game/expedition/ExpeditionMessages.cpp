#include "game/expedition/ExpeditionMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily ExpeditionMessages() {
  return Family<AnabasisBloodStatus, AnabasisBuffType, AnabasisInstanceHeroBlood, AnabasisInstanceMonsterBlood,
                GameMessage_CGGetAnabasisInstanceInfo, GameMessage_GCGetAnabasisInstanceInfoRET,
                GameMessage_CGAnabasisInstanceFight, GameMessage_GCAnabasisInstanceFightRET,
                GameMessage_CGAnabasisInstanceFightResult, GameMessage_GCAnabasisInstanceFightResultRET,
                AnabasisInstanceBuffStaus, GameMessage_CGAnabasisInstanceGetBuff,
                GameMessage_GCAnabasisInstanceGetBuffRET, GameMessage_CGAnabasisInstanceAddBuff,
                GameMessage_GCAnabasisInstanceAddBuffRET, GameMessage_CGAnabasisInstanceGetAward,
                GameMessage_GCAnabasisInstanceGetAwardRET, GameMessage_CGAnabasisInstanceReset,
                GameMessage_GCAnabasisInstanceResetRET, GameMessage_CGAnabasisInstanceBuy,
                GameMessage_GCAnabasisInstanceBuyRET>();
}

}  // namespace vextor
