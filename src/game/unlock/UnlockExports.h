// What scripts may use of the unlock checks.
#pragma once

namespace vextor {

class Client;

void ExportUnlock(Client& client);

}  // namespace vextor
