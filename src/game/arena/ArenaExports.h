// What scripts may use of the arena.
#pragma once

namespace vextor {

class Client;

void ExportArena(Client& client);

}  // namespace vextor
