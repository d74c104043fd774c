// The practice server hangs up on a client that asks for a room without having signed in, as tests of rules do.
#pragma once

#include "practice/server/PracticeServer.h"

namespace vextor {

/// From now on it only takes note of these.
template <Message... Requests>
void LeaveUnanswered(practice::PracticeServer& server) {
  (server.OnSession<Requests>([](practice::Session&, const Requests&) {}), ...);
}

}  // namespace vextor
