// The messages of boardgame.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/bag/RewardRecords.h"
#include "game/boardgame/BoardGameEnums.h"

namespace vextor {

struct GameMessage_CGGetMonopolyData {
  static constexpr GameMessageDefine messageId{1875};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct MCell {
  Optional<1, int32_t> id;
  Optional<2, int32_t> counter;
  Undeclared undeclared;
};

struct GameMessage_GCGetMonopolyDataRET {
  static constexpr GameMessageDefine messageId{1876};
  Optional<1, int32_t> result;
  Optional<2, int32_t> boardid;
  Optional<3, int32_t> curcell;
  Optional<4, int32_t> boxstate;
  Repeated<5, MCell> celllist;
  Undeclared undeclared;
};

struct GameMessage_CGRollDice {
  static constexpr GameMessageDefine messageId{1877};
  Optional<1, int32_t> points;
  Undeclared undeclared;
};

struct MEvent {
  Optional<1, MonopolyEventType, MET_GetWoodDice> type;
  Repeated<2, int32_t> params;
  Undeclared undeclared;
};

struct MTouchCell {
  Optional<1, int32_t> idx;
  Optional<2, rewardsdata> reward;
  Optional<3, MEvent> event;
  Undeclared undeclared;
};

struct GameMessage_GCRollDiceRET {
  static constexpr GameMessageDefine messageId{1878};
  Optional<1, int32_t> result;
  Optional<2, int32_t> points;
  Optional<3, int32_t> curcell;
  Repeated<4, MTouchCell> touchedcells;
  Optional<5, itemInfo> dices;
  Undeclared undeclared;
};

struct GameMessage_CGGetMonopolyBoxReward {
  static constexpr GameMessageDefine messageId{1879};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCGetMonopolyBoxRewardRET {
  static constexpr GameMessageDefine messageId{1880};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

MessageFamily BoardGameMessages();

}  // namespace vextor
