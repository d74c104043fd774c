// What scripts may use of the expedition.
#pragma once

namespace vextor {

class Client;

void ExportExpedition(Client& client);

}  // namespace vextor
