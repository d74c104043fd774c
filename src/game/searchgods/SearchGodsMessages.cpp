#include "game/searchgods/SearchGodsMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily SearchGodsMessages() {
  return Family<GameMessage_CGGetSearchGodsInfo, GameMessage_GCGetSearchGodsInfoRET, GameMessage_CGSearchGodsCtrl,
                GameMessage_GCSearchGodsCtrlRET, GameMessage_CGFightSearchGods, GameMessage_GCFightSearchGodsRET,
                GameMessage_CGSearchGodsFightResult, GameMessage_GCSearchGodsFightResultRET>();
}

}  // namespace vextor
