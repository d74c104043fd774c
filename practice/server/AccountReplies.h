// The practice server's side of signing in.
#pragma once

#include "practice/server/PracticeServer.h"

namespace vextor::practice {

inline constexpr int homeWorld = 6;  ///< the server on which every role lives
inline constexpr int timeZone = 8;   ///< hours east of UTC

/// Gives the account a role as a new player gets it.
Player& CreateRole(Account& account, const std::string& name);

}  // namespace vextor::practice
