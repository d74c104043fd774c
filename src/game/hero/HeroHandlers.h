// What the replies to the heroes' requests do to the mirror. Their events carry the reply.
#pragma once

namespace vextor {

class Client;

void AddHeroHandlers(Client& client);

}  // namespace vextor
