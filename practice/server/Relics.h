// The relics that a role keeps between its runs through the secret area: `player.State<RelicChest>()`.
#pragma once

#include <array>

#include "game/secretarea/SecretAreaRecords.h"
#include "practice/server/Player.h"

namespace vextor::practice {

class SecretRun;

struct RelicChest {
  HalidomData* Find(int relicId);
  /// A record for every slot.
  std::vector<HalidomData> Equipped() const;
  /// A run is over: the worn relics that wear out lose a use, and are gone after their last.
  void SpendUses();

  std::vector<HalidomData> relics{{.id = 101}, {.id = 102}, {.id = 103, .times = 1}};
  std::array<int, 6> slots{101};  ///< relic ids
};

/// Before each room: its relics and curses, and in a shop the offer.
void FurnishWithRelics(SecretRun& run);

}  // namespace vextor::practice
