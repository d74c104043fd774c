// Relics ("halidoms") and the shop that sells them during a run.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

/// A relic as the player owns it. In a list of equipped ones ("halidombox") the index is the slot, and an entry that
/// names no relic is an empty slot.
struct HalidomData {
  Optional<1, int32_t> id;  // a row of the relic-and-curse table
  Optional<2, int32_t> level;
  Optional<3, int32_t> times;  // uses left, of a relic that wears out
  Undeclared undeclared;
};

/// The relics that one player of the room has equipped.
struct HalidomBoxData {
  Optional<1, int64_t> playerguid;
  Repeated<2, HalidomData> halidombox;
  Undeclared undeclared;
};

/// What one player's shop offers.
struct SecretAreaShopInfo {
  Optional<1, int32_t> secretroomid;
  Optional<2, int32_t> shoprefreshcost;  // of the next refresh, in the run's currency
  Repeated<3, int32_t> goods;            // relic ids
  Optional<4, int32_t> refreshtime;      // refreshes used
  Optional<5, int32_t> maxrefreshtime;   // refreshes allowed
  Optional<10, int64_t> playerguid;
  Repeated<11, int32_t> items;  // battle item ids
  Undeclared undeclared;
};

}  // namespace vextor
