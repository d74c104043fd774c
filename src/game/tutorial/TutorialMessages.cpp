#include "game/tutorial/TutorialMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily TutorialMessages() {
  return Family<GameMessage_CGNewbie, GameMessage_GCNewbieRET, GameMessage_CGCheckPoint, GameMessage_GCCheckPointRET>();
}

}  // namespace vextor
