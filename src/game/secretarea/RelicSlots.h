// The six slots in which relics are worn, as a cabinet would like to have them. They count from 1.
#pragma once

#include "game/secretarea/ServerSecretData.h"

namespace vextor {

class RelicSlots {
 public:
  static constexpr int count = 6;

  RelicSlots() : slots_(count) {}
  /// Slots beyond the sixth are kept, and go back to the server as they came.
  explicit RelicSlots(const ServerSecretData& secret);
  /// With the changes that the server has yet to answer.
  static RelicSlots Asked();

  /// Null for an empty slot, and for a number that is none.
  const ServerHalidomData* At(int slot) const;
  bool Holds(int relicId) const;

  /// In place of what the slot holds. The relic leaves any other slot.
  void Equip(int slot, const ServerHalidomData& relic);
  void Unload(int slot);

  /// A record for every slot.
  std::vector<HalidomData> Records() const;
  /// Asks for them all: the room server during a run, or else the game server.
  void Send(std::optional<int> roomServer) const;

 private:
  bool Has(int slot) const { return slot >= 1 && slot <= std::ssize(slots_); }

  std::vector<std::optional<ServerHalidomData>> slots_;
};

}  // namespace vextor
