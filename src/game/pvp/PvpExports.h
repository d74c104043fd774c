// What scripts may use of real-time battles.
#pragma once

namespace vextor {

class Client;

void ExportPvp(Client& client);

}  // namespace vextor
