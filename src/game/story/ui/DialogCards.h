// The two cards between dialogs: a tip, which waits for a tap, and a change of place, which passes by itself.
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

class DialogCards {
 public:
  explicit DialogCards(const Node& stage);

  void Fill(std::string_view rolePicture, std::string_view text) const;

  // Each ends when its card has gone.
  Routine Tip();
  Routine Place() const;

  /// Until the player taps anywhere, as they are invited to.
  Routine Tapped();

  /// Takes away what invites a tap; for whoever stops one of those routines.
  void Withdraw() const;

  std::function<bool()> accepts;  ///< whether a tap counts; without it, each does

 private:
  const Node ui_;
  bool tapped_ = false;
};

}  // namespace vextor
