// What scripts may use of draws.
#pragma once

namespace vextor {

class Client;

void ExportGacha(Client& client);

}  // namespace vextor
