// What scripts may use of a battle's host and mode.
#pragma once

namespace vextor {

class Client;

void ExportBattle(Client& client);

}  // namespace vextor
