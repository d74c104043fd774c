// What scripts may use of guilds.
#pragma once

namespace vextor {

class Client;

void ExportGuild(Client& client);

}  // namespace vextor
