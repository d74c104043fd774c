// The guilds' windows, for their door.
#pragma once

namespace vextor {

class Client;

void AddGuildWindows(Client& client);

}  // namespace vextor
