// What scripts may use of the arena.
#pragma once

namespace vextor {

class Client;

void ExportArena(Client& client);

/// The state of the arena, as fields and questions (ArenaDataExports.cpp).
void ExportArenaData(Client& client);

}  // namespace vextor
