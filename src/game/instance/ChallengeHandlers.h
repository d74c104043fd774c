// The share that the challenge and awakening instances have in the door.
#pragma once

namespace vextor {

class Client;

void AddChallengeHandlers(Client& client);

}  // namespace vextor
