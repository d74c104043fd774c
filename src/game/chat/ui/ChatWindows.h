// The chat's windows, for its door.
#pragma once

namespace vextor {

class Client;

void AddChatWindows(Client& client);

}  // namespace vextor
