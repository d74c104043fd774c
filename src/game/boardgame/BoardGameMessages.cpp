/*
 * Registers the dice game's enums and messages as one Family, and gives DiceId its farValues, the
 * ids of the two dice.
 */
#include "game/boardgame/BoardGameMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

// Stands ahead of the Family below, since a specialization must be declared before a use that
// would instantiate it.
template <>
constexpr std::array farValues<DiceId>{WoodDiceId, JadeDiceId};

MessageFamily BoardGameMessages() {
  return Family<DiceId, MonopolyCellType, MonopolyEventType, MCell, GameMessage_CGGetMonopolyData,
                GameMessage_GCGetMonopolyDataRET, MEvent, MTouchCell, GameMessage_CGRollDice, GameMessage_GCRollDiceRET,
                GameMessage_CGGetMonopolyBoxReward, GameMessage_GCGetMonopolyBoxRewardRET>();
}

}  // namespace vextor
