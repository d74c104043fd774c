// What scripts may use of the game's clock and its conversions.
#pragma once

namespace vextor {

class Client;

void ExportTools(Client& client);

}  // namespace vextor
