// What scripts may use of the root. A door whose manager scripts reach through the root adds its own line:
//   client.Export<GameEngine>().Static("loginMgr", LoginManager::Find);
#pragma once

namespace vextor {

class Client;

void ExportGameEngine(Client& client);

}  // namespace vextor
