// The server's answers on entering a story level and on leaving it.
#pragma once

namespace vextor {

class Client;

void AddSceneHandlers(Client& client);

}  // namespace vextor
