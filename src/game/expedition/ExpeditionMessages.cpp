#include "game/expedition/ExpeditionMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily ExpeditionMessages() {
  return Family<AnabasisBloodStatus, AnabasisBuffType, GameMessage_CGGetAnabasisInstanceInfo,
                AnabasisInstanceMonsterBlood, GameMessage_GCGetAnabasisInstanceInfoRET,
                GameMessage_CGAnabasisInstanceFight, GameMessage_GCAnabasisInstanceFightRET,
                GameMessage_CGAnabasisInstanceBuy, GameMessage_GCAnabasisInstanceBuyRET,
                GameMessage_CGAnabasisInstanceGetBuff, AnabasisInstanceBuffStaus,
                GameMessage_GCAnabasisInstanceGetBuffRET, GameMessage_CGAnabasisInstanceGetAward,
                GameMessage_GCAnabasisInstanceGetAwardRET, GameMessage_CGAnabasisInstanceReset,
                GameMessage_GCAnabasisInstanceResetRET, GameMessage_CGAnabasisInstanceFightResult,
                AnabasisInstanceHeroBlood, GameMessage_GCAnabasisInstanceFightResultRET,
                GameMessage_CGAnabasisInstanceAddBuff, GameMessage_GCAnabasisInstanceAddBuffRET>();
}

}  // namespace vextor
