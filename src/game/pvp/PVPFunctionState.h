// Whether live matches can be played now.
#pragma once

namespace vextor {

enum class PVPFunctionState {
  Open,
  Close,    ///< outside the opening hours
  Lock,     ///< the player has not come so far
  Balance,  ///< closed while a season is being settled
};

PVPFunctionState GetPVPFunctionState();

}  // namespace vextor
