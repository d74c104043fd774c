// The server's answers on entering and leaving a story level or a challenge, and on claiming a chapter's boxes.
#pragma once

namespace vextor {

class Client;

void AddSceneHandlers(Client& client);

}  // namespace vextor
