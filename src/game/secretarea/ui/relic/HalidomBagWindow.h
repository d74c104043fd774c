// The older cabinet, of a run's first room. A relic goes only into the slot of its part, and the changes are sent
// together when the player confirms them.
#pragma once

#include "game/secretarea/RelicSlots.h"
#include "game/secretarea/ui/relic/HalidomCabinet.h"

namespace vextor {

class HalidomBagWindow : public HalidomCabinet {
  void OnInit() override;
  void Open() override;

  /// Back to what the server has.
  void Revert();
  void Choose(int relicInBag, int slot);
  void OnClickSlot(int slot);
  void OnUnload(int slot);
  void Redraw();

  /// The slot into which the relic that is chosen in the bag would go; 0 for none.
  int Target() const;

  RelicSlots wanted_;
  bool changed_ = false;
  int part_ = 0;  // of the relics that the bag lists; 0 for all
  std::vector<ServerHalidomData> bagList_;
  int chosenInBag_ = 0, chosenSlot_ = 0;  // a relic's id, a slot's number; one of them at most
};

}  // namespace vextor
