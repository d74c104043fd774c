// What the figure of a room offers: the options of an event, and the heroes who could go exploring.
#pragma once

#include "game/secretarea/SecretAreaRoomData.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {

struct SecretareaEventTableData;

struct EventOption {
  /// Those that have a text. The server knows an option by its place among these.
  static std::vector<EventOption> Of(const SecretareaEventTableData& event);

  bool Affordable(int64_t held) const { return money >= 0 || held >= -money; }

  int text = 0;
  int type = 0;       ///< a SecretAreaEventType
  int64_t money = 0;  ///< a cost if below 0
};

/// The player's heroes who are not in the team, not out already, and as the errand wants them.
std::vector<HeroPtr> HeroesForErrand(const SelecetParams& wanted, const std::vector<int64_t>& team);

}  // namespace vextor
