// What scripts may use of the relics' windows, the entrance and the turntable.
#pragma once

namespace vextor {

class Client;

void ExportRelics(Client& client);

}  // namespace vextor
