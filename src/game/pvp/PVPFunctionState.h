// Whether live matches and the arena can be played now.
#pragma once

#include <string>

namespace vextor {

enum class PVPFunctionState {
  Open,
  Close,    ///< outside the opening hours
  Lock,     ///< the player has not come so far
  Balance,  ///< closed while a season is being settled
};

PVPFunctionState GetPVPFunctionState();
PVPFunctionState GetPVCFunctionState();  ///< the arena has no opening hours

/// The first or second opening period of live matches, as "12:00-14:00"; empty if there is no such.
std::string GetPVPOpenTime(int index);

}  // namespace vextor
