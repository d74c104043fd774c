// The board game: a piece walks round a board by the roll of dice. A position is an index into the board's cells.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/boardgame/BoardGameEnums.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

/// A cell of the board.
struct MCell {
  Optional<1, int32_t> id;       // a RichManCellTableData row
  Optional<2, int32_t> counter;  // how often it has been touched
  Undeclared undeclared;
};

/// Asks for the player's board.
struct GameMessage_CGGetMonopolyData {
  static constexpr GameMessageDefine messageId{1875};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The board.
struct GameMessage_GCGetMonopolyDataRET {
  static constexpr GameMessageDefine messageId{1876};
  Optional<1, int32_t> result;
  Optional<2, int32_t> boardid;   // a RichManBoardTableData row
  Optional<3, int32_t> curcell;   // the piece's position
  Optional<4, int32_t> boxstate;  // BoxStatus
  Repeated<5, MCell> celllist;
  Undeclared undeclared;
};

/// What a touched cell sets off.
struct MEvent {
  Optional<1, int32_t, MET_GetWoodDice> type;  // MonopolyEventType, and what newer servers add to it
  Repeated<2, int32_t> params;                 // forward and back: the first is how many cells
  Undeclared undeclared;
};

/// A cell touched during a roll.
struct MTouchCell {
  Optional<1, int32_t> idx;  // its position
  Optional<2, rewardsdata> reward;
  Optional<3, MEvent> event;
  Undeclared undeclared;
};

/// Rolls a die.
struct GameMessage_CGRollDice {
  static constexpr GameMessageDefine messageId{1877};
  static constexpr bool spends = true;
  Optional<1, int32_t> points;  // 0 for the wooden one; 1 to 6 chosen with the jade one
  Undeclared undeclared;
};

/// All that the roll brings about.
struct GameMessage_GCRollDiceRET {
  static constexpr GameMessageDefine messageId{1878};
  Optional<1, int32_t> result;  // 7103: the activity has closed
  Optional<2, int32_t> points;
  Optional<3, int32_t> curcell;          // where the piece ends up
  Repeated<4, MTouchCell> touchedcells;  // in the order in which they take effect
  Optional<5, itemInfo> dices;           // the new total
  Undeclared undeclared;
};

/// Opens the board's box.
struct GameMessage_CGGetMonopolyBoxReward {
  static constexpr GameMessageDefine messageId{1879};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// What the box held.
struct GameMessage_GCGetMonopolyBoxRewardRET {
  static constexpr GameMessageDefine messageId{1880};
  Optional<1, int32_t> result;  // 7104: the activity has closed
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

MessageFamily BoardGameMessages();

}  // namespace vextor
