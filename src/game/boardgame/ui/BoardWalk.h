// Plays the answer to a throw on the board. It only shows: rewards and touches are in the mirror already.
#pragma once

#include "engine/time/Routine.h"
#include "engine/ui/Node.h"
#include "game/boardgame/BoardGameEvents.h"

namespace vextor {

class BoardView;

class BoardWalk {
 public:
  /// `page` is the page's content, whose mask "touch" hides when the player has read the bubble.
  BoardWalk(BoardView& board, Node page, MonopolyStepArgs roll);

  /// It leaves the piece where the server has it.
  Routine ProcessTouchCells();

 private:
  enum class Heading { Forward = 1, Back = -1 };

  Routine Touch(const MTouchCell& touch, const MTouchCell* next);
  Routine FollowEvent(const MEvent& event, const MTouchCell* next);
  Routine StepByStep(int steps, Heading heading);
  Routine PassStart();
  Routine ShowMyWords(const MTouchCell& touch);
  std::string WordsOf(const MTouchCell& touch) const;

  BoardView& board_;
  const Node page_;
  MonopolyStepArgs roll_;
  bool startPassed_ = false;  // the start's rewards have been shown on the way
};

}  // namespace vextor
