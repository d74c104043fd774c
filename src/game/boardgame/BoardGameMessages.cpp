#include "game/boardgame/BoardGameMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

template <>
constexpr std::array farValues<DiceId>{WoodDiceId, JadeDiceId};

MessageFamily BoardGameMessages() {
  return Family<DiceId, MonopolyCellType, MonopolyEventType, GameMessage_CGGetMonopolyData, MCell,
                GameMessage_GCGetMonopolyDataRET, GameMessage_CGRollDice, MEvent, MTouchCell, GameMessage_GCRollDiceRET,
                GameMessage_CGGetMonopolyBoxReward, GameMessage_GCGetMonopolyBoxRewardRET>();
}

}  // namespace vextor
