// What scripts may use of the open shop and the secret shop.
#pragma once

namespace vextor {

class Client;

void ExportShop(Client& client);

}  // namespace vextor
