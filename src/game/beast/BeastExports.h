// What scripts may use of guardian beasts and their requests.
#pragma once

namespace vextor {

class Client;

void ExportBeast(Client& client);

}  // namespace vextor
