// The two dice on their buttons, the large one that rolls, and the luck bar.
#pragma once

#include <optional>

#include "engine/time/Lifetime.h"
#include "engine/ui/Node.h"
#include "game/boardgame/BoardGameEnums.h"

namespace vextor {

class DiceTray {
 public:
  /// `page` is the page's content.
  void Bind(const Node& page);
  /// Nothing rolls or sounds, and both dice rest on their buttons.
  void Reset();
  /// How many of each the bag holds.
  void RefreshDice() const;

  /// The die leaves its button.
  void PickUp(DiceId die) const;

  /// Throws the wooden die, and ends when the player has stopped the luck bar. The bar decides nothing.
  Routine LuckyDrop();
  /// The die that has been thrown comes to rest on that face.
  Routine Land(DiceId die, int face);

 private:
  Routine Roll();
  Routine SwingLuckBar();

  Node page_;
  bool swinging_ = false;
  std::optional<int> face_;  // of the wooden die, once the server has told it
  Lifetime rolling_;
};

}  // namespace vextor
