// What a publisher's service tells the game's server.
#pragma once

#include <cstdint>

namespace vextor::practice {

class PracticeServer;

/// The order has been paid. An unknown one, or one that is delivered already, changes nothing.
void DeliverOrder(PracticeServer& server, int64_t order);

}  // namespace vextor::practice
