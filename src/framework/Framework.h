// The framework's own door.
#pragma once

namespace vextor {

class Client;

void AddFramework(Client& client);

}  // namespace vextor
