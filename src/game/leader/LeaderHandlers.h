// What the replies to the leader's requests do to the mirror.
// Each posts the event that redraws the page, and one of its own with the reply.
#pragma once

namespace vextor {

class Client;

void AddLeaderHandlers(Client& client);

}  // namespace vextor
